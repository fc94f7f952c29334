import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonIconPosition, ButtonSize } from '~/kit/buttons/buttonType';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { LazyImage } from '~/shell/pictures/LazyImage';

interface GetStartedHeroProps {
  readonly onClickGetStarted: () => void;
}

/** For a family in which no child is protected yet. */
export function GetStartedHero({ onClickGetStarted }: GetStartedHeroProps) {
  const { isMobile } = useScreenSize();
  return (
    <div className="par-get-started-hero">
      <LazyImage
        className="par-get-started-hero__illustration"
        src="/illustrations/family-hero.svg"
        alt=""
      />
      <div className="par-get-started-hero__content">
        <Text variant="title-3-semibold" renderAs="h2" color="neutral-500">
          {translate("Protect your family's devices")}
        </Text>
        <Text variant="body-2-regular" renderAs="p" marginBottom="16">
          {translate('Add your first device and start monitoring straight away.')}
        </Text>
        <Button
          size={ButtonSize.large}
          block={isMobile}
          icon={<Icon type={IconType.chevronRight} />}
          iconPosition={isMobile ? undefined : ButtonIconPosition.right}
          onClick={onClickGetStarted}
        >
          {translate('Get started')}
        </Button>
      </div>
    </div>
  );
}
