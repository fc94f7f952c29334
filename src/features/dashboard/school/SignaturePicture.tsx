/*
 * Draws the icon of an app or website at one of two sizes, loading it lazily and without sending a
 * referrer.
 */
import { AppIconWithFallback } from '~/shell/pictures/ImageWithFallback';
import type { SignatureUsageRecord } from '~/state/school/summary/usageRecords';
import './SignaturePicture.css';

interface SignaturePictureProps {
  readonly signature: Pick<SignatureUsageRecord, 'iconUrl' | 'name'>;
  readonly size: 24 | 32;
  /** Where no name stands beside it. */
  readonly isAlone?: boolean;
}

/**
 * The alternative text is empty unless isAlone is set, so a screen reader does not read a name
 * twice.
 */
export function SignaturePicture({ signature, size, isAlone = false }: SignaturePictureProps) {
  return (
    <AppIconWithFallback
      className="par-signature-picture"
      src={signature.iconUrl}
      alt={isAlone ? signature.name : ''}
      width={size}
      height={size}
      loading="lazy"
      referrerPolicy="no-referrer"
    />
  );
}
