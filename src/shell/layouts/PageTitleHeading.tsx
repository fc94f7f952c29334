import { Text, type TextProps } from '~/kit/text/Text';

export function PageTitleHeading(props: TextProps) {
  if (!props.children) return null;
  return (
    <Text
      variant="title-1-semibold"
      color="neutral-500"
      renderAs="h1"
      marginBottom="32"
      {...props}
    />
  );
}
