/*
 * Lays out fixed sample content with the kit's flex, grid, surface and free position components.
 * It has no state or handlers, so what appears depends on the props written here alone. A small
 * padded block stands in for content in the flex and grid examples, and two constant lists drive
 * the samples that step through corner radii and anchor positions.
 */
import type { ReactNode } from 'react';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import { FreePosition } from '~/kit/layout/FreePosition';
import { Grid } from '~/kit/layout/grid/Grid';
import { Layout } from '~/kit/layout/Layout';
import { Surface } from '~/kit/layout/Surface';
import { Text } from '~/kit/text/Text';
import { Example, Row } from '../Example';

export const title = 'Layout';

/**
 * Gives the flex and grid examples a visible box, so that gaps and alignment can be seen. It sets
 * no width of its own, which leaves its size to the text and the surrounding layout.
 */
function Block({ children }: { children: ReactNode }) {
  return (
    <Surface backgroundColor="secondary" radius={200} padding="12">
      <Text variant="body-2-semibold" align="center">
        {children}
      </Text>
    </Surface>
  );
}

/**
 * The constant assertion keeps the numbers as literal types, so a radius the surface does not
 * accept fails type checking. Each number is also the key and the visible label.
 */
const RADII = [0, 100, 200, 300, 400, 500, 600, 700, 800] as const;
/**
 * Nine positions, three rows of three, with the middle one called plain "center" and not
 * "center-center". Each string is position, key, test id and caption together, so renaming one
 * changes what tests look up as well.
 */
const ANCHORS = [
  'top-left',
  'top-center',
  'top-right',
  'center-left',
  'center',
  'center-right',
  'bottom-left',
  'bottom-center',
  'bottom-right',
] as const;

/**
 * The examples go from flex through scrolling and grids to surfaces and free positions. Sample
 * texts vary in length, from "Mo" to "Charlotte-Sophie", so that wrapping and column sizing have
 * something to work on.
 */
export default function LayoutSection() {
  // In the area grid, each string is a row and each word a column: "left" stands in both rows and
  // so spans them, while "bottom" covers the second and third column. The cells must use these
  // same names. In the table grid, every row is a subgrid across all columns, so its three texts
  // line up with the other rows; a fourth text would have no column of its own. The free position
  // example sets 160 on both the container and the empty surface, so the anchors refer to the same
  // height as the visible ground.
  return (
    <>
      <Example title="Flex: row, wrapping">
        <FlexLayout mainaxis="row" wrap="wrap" gap="8">
          {['Mila', 'Jonas', 'Charlotte-Sophie', 'Bruno', 'Ayşe'].map((name) => (
            <Block key={name}>{name}</Block>
          ))}
        </FlexLayout>
      </Example>
      <Example title="Flex: ends apart, centred">
        <FlexLayout
          mainaxisAlignment="space-between"
          crossaxisAlignment="center"
          hasBox
          padding="16"
        >
          <Text variant="body-1-semibold">Bildschirmzeit</Text>
          <Text variant="title-2-semibold">1 h 20 m</Text>
        </FlexLayout>
      </Example>
      <Example title="Flex: column">
        <FlexLayout mainaxis="column" gap="4">
          <Block>First</Block>
          <Block>Second</Block>
        </FlexLayout>
      </Example>
      <Example title="Layout: scrolling, spacing">
        <Layout maxHeight="120" scrollY backgroundColor="gray-ligther" padding="16">
          {['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'].map((day) => (
            <Layout key={day} paddingY="8">
              <a href={`#${day}`}>{day}</a>
            </Layout>
          ))}
        </Layout>
      </Example>
      <Example title="Grid: areas">
        <Grid
          testId="areas"
          columns={['48', '1fr', 'auto']}
          areas={['left middle right', 'left bottom bottom']}
          columnGap={12}
          rowGap={8}
          alignItems={{ y: 'center' }}
        >
          <Grid.Cell area="left">
            <Block>A</Block>
          </Grid.Cell>
          <Grid.Cell area="middle">Rechtschreibung und Grammatik</Grid.Cell>
          <Grid.Cell area="right">
            <Block>25 m</Block>
          </Grid.Cell>
          <Grid.Cell area="bottom">
            <Text variant="body-2-regular">Allowed until 19:30</Text>
          </Grid.Cell>
        </Grid>
      </Example>
      <Example title="Grid: rows that share their columns">
        <Grid
          testId="table"
          columns={['auto', { min: '0', max: '1fr' }, 'auto']}
          columnGap={16}
          rowGap={8}
          alignItems={{ y: 'baseline' }}
        >
          {[
            ['Mo', 'Games', '45 m'],
            ['Mittwoch', 'Videos', '1 h 20 m'],
            ['Fr', 'Homework', '5 m'],
          ].map(([day, what, time]) => (
            <Grid.SubGrid key={day} column="span-all" inheritAlignments testId="row">
              <Text variant="body-2-semibold">{day}</Text>
              <Text>{what}</Text>
              <Text align="right">{time}</Text>
            </Grid.SubGrid>
          ))}
        </Grid>
      </Example>
      <Example title="Surface: corners" wide>
        <Row>
          {RADII.map((radius) => (
            <Surface key={radius} radius={radius} backgroundColor="grey" padding="24">
              {radius}
            </Surface>
          ))}
        </Row>
      </Example>
      <Example title="Surface: grounds, edges, shadows" wide>
        <Row>
          <Surface padding="24" withBorder>
            Border
          </Surface>
          <Surface padding="24" shadow={50}>
            50
          </Surface>
          <Surface padding="24" shadow={100}>
            100
          </Surface>
          <Surface padding="24" shadow={200}>
            200
          </Surface>
          <Surface padding="24" withBorder hoverShadow>
            Hover
          </Surface>
          {(['grey', 'primary', 'secondary', 'transparent'] as const).map((ground) => (
            <Surface key={ground} padding="24" backgroundColor={ground}>
              {ground}
            </Surface>
          ))}
        </Row>
      </Example>
      <Example title="Free position">
        <FreePosition testId="anchors" style={{ height: 160 }}>
          <Surface backgroundColor="grey" height="160">
            {null}
          </Surface>
          {ANCHORS.map((anchor) => (
            <FreePosition.Item key={anchor} position={anchor} testId={anchor}>
              <Text variant="caption-1-semibold">{anchor}</Text>
            </FreePosition.Item>
          ))}
        </FreePosition>
      </Example>
    </>
  );
}
