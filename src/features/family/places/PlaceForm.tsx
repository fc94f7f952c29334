/*
 * Draws the fields of a place and passes on what the parent does with them, while values, errors
 * and saving are the business of the caller. The address can't be typed: its field acts as a
 * button that opens the search. While a save is running, nothing can be changed, so that what is
 * shown stays what was sent.
 */
import type { KeyboardEvent } from 'react';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { Slider } from '~/kit/choices/Slider';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { FormTextField } from '~/shell/forms/FormTextField';
import type { Form } from '~/state/core/form/useForm';
import { PLACE_FORM, type PlaceFormValues } from '~/state/places/placeFormSelectors';
import { useRoomForKeyboard } from './useRoomForKeyboard';
import './PlaceForm.css';

interface PlaceFormProps {
  readonly form: Form<PlaceFormValues>;
  readonly isSaving: boolean;
  /**
   * Limits and unit of the distance slider, which follow the parent's choice of feet or metres.
   */
  readonly radiusRange: { readonly min: number; readonly max: number; readonly unit: string };
  /** Without it, the address is fixed. */
  readonly onOpenAddress: (() => void) | undefined;
}

/** What a parent tells of a place. Its address comes from a search of its own. */
export function PlaceForm({ form, isSaving, radiusRange, onOpenAddress }: PlaceFormProps) {
  // Only the name field uses these handlers, being the only one that is typed in.
  const keyboard = useRoomForKeyboard();
  const name = form.getField('name');
  const radius = form.getField('radius');
  // Undefined both for a fixed address and during a save, which makes clicks and keys on the field
  // do nothing.
  const openAddress = isSaving ? undefined : onOpenAddress;

  // A read-only text field doesn't react to keys as a button does, so Enter and space are handled
  // here.
  const pressAddress = (event: KeyboardEvent) => {
    // Other keys keep their normal effect; Tab, for example, must still move the focus on.
    if (event.key !== 'Enter' && event.key !== ' ') return;
    // Enter would otherwise submit the form and space could scroll the page. This holds even when
    // the address is fixed and nothing opens.
    event.preventDefault();
    openAddress?.();
  };

  return (
    <form
      id={PLACE_FORM}
      className="par-place-form"
      noValidate
      autoComplete="off"
      onSubmit={form.submit}
    >
      <FormTextField
        field={form.getField('address')}
        name="address"
        type="text"
        label={translate('Address')}
        placeholder={translate('Address')}
        icon={<Icon type={IconType.search} size={IconSize.sm} />}
        readOnly
        onClick={openAddress}
        onKeyDown={pressAddress}
      />
      <FormTextField
        field={name}
        name="name"
        type="text"
        label={translate('Place name')}
        placeholder={translate('Place name')}
        icon={<Icon type={IconType.mapMarker} size={IconSize.sm} />}
        maxlength={60}
        readOnly={isSaving}
        onFocus={keyboard.onFocus}
        onBlur={keyboard.onBlur}
      />
      <Slider
        block
        label={translate('Distance')}
        minValue={radiusRange.min}
        maxValue={radiusRange.max}
        formatLabel={radiusRange.unit}
        value={radius.value}
        onChange={(_event, value) => !isSaving && radius.change(Number(value))}
      />
      <div className="par-place-form__save">
        <Button htmlType="submit" size={ButtonSize.medium} block loading={isSaving}>
          {translate('Save')}
        </Button>
      </div>
    </form>
  );
}
