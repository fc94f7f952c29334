import { memo, type ReactNode } from 'react';

interface IconAdapterProps {
  /** An image's address, or an element that is shown as it is. */
  icon: ReactNode;
  altText?: string;
  className?: string;
}

export const IconAdapter = memo(function IconAdapter({
  icon,
  altText,
  className,
}: IconAdapterProps) {
  if (typeof icon !== 'string') return icon;
  return (
    <img
      className={className}
      src={icon}
      role="presentation"
      alt={altText ?? ''}
      referrerPolicy="no-referrer"
    />
  );
});
