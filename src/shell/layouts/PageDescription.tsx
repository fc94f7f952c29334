import { Text, type TextProps } from '~/kit/text/Text';

/** Says below the title what a page is for. */
export function PageDescription(props: TextProps) {
  if (!props.children) return null;
  return <Text variant="body-1-regular" marginBottom="32" {...props} />;
}
