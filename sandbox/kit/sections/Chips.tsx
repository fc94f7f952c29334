/*
 * Renders sample chips and filters in six example boxes, and keeps in one component the state that
 * makes some of them react. Two chip groups write their selection changes to a single report line,
 * the removable group takes its chips from a list that shrinks, and two filter groups follow one
 * shared value. The other samples pass fixed props and handlers that do nothing, so clicking them
 * changes no state here.
 */
import { useState } from 'react';
import { Chip } from '~/kit/chips/Chip';
import { ChipGroup } from '~/kit/chips/ChipGroup';
import { Filter } from '~/kit/chips/Filter';
import { FilterGroup } from '~/kit/chips/FilterGroup';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { Example, Row } from '../Example';

export const title = 'Chips and filters';

/**
 * Each string serves as React key, chip id, test id and label at once, so the entries must differ
 * from one another. Removal compares by value, so two equal names would disappear together.
 */
const apps = ['Games', 'Videos', 'Social'];

export default function Chips() {
  // Starts with the three apps and shrinks as chips are removed: removing "Videos" leaves
  // ["Games", "Social"]. filter builds a new array, so the module-level list stays intact and a
  // fresh mount shows all three again.
  const [shown, setShown] = useState(apps);
  // Holds the arguments of the latest selection change as JSON. The handlers gather them with a
  // rest parameter, so the text is an array even for one argument: a call with "hour" would show
  // ["hour"]. The single and the multi group both write here, and the later call replaces the
  // earlier text.
  const [report, setReport] = useState('nothing yet');
  // Both filter groups read and set this value, so a choice in one also moves the other. An id of
  // null or undefined falls back to "all", which keeps the value on an existing filter.
  const [filter, setFilter] = useState('all');

  // The first box maps three sizes over the same five chips, which gives fifteen, with badge
  // counts of 4, 150 and 0 to cover an ordinary, a large and a zero count.
  return (
    <>
      <Example title="Sizes and states">
        {(['large', 'medium', 'small'] as const).map((size) => (
          <Row key={size}>
            <Chip label="All" size={size} active />
            <Chip label="Blocked" size={size} badgeCount={4} />
            <Chip label="New" size={size} active badgeCount={150} />
            <Chip label="Off" size={size} disabled badgeCount={0} onRemove={() => undefined} />
            <Chip label="Bell" size={size} icon={<Icon type={IconType.bell} />} />
          </Row>
        ))}
      </Example>

      <Example title="One at a time">
        <ChipGroup
          size="medium"
          selectedIds={['total']}
          testId="single"
          onSelectionChange={(...change) => setReport(JSON.stringify(change))}
        >
          <ChipGroup.Chip id="total" label="Total" />
          <ChipGroup.Chip id="hour" label="By hour" />
          <ChipGroup.Chip id="details" label="Details" />
        </ChipGroup>
        <p data-testid="report">{report}</p>
      </Example>

      <Example title="In one row that scrolls">
        <ChipGroup
          scrollable
          size="medium"
          selectedIds={['limits']}
          testId="scrollable"
          onSelectionChange={() => undefined}
        >
          <Chip id="all" label="All" />
          <Chip id="allowed" label="Allowed" />
          <Chip id="always" label="Always allowed" />
          <Chip id="blocked" label="Blocked" />
          <Chip id="limits" label="Limits set" />
          <Chip id="new" label="New" badgeCount={3} />
        </ChipGroup>
      </Example>

      <Example title="Several, and removable">
        <ChipGroup
          variant="multi"
          showRemoveButtons
          testId="multi"
          onSelectionChange={(...change) => setReport(JSON.stringify(change))}
          onRemove={(id) => setShown(shown.filter((app) => app !== id))}
        >
          {shown.map((app) => (
            <Chip key={app} id={app} testId={app} label={app} removeAriaLabel={`Remove ${app}`} />
          ))}
        </ChipGroup>
      </Example>

      <Example title="Long texts">
        <ChipGroup onSelectionChange={() => undefined} selectedIds={['limits']}>
          <Chip
            id="limits"
            label="Geräteübergreifende Bildschirmzeitbeschränkungen"
            badgeCount={12}
          />
          <Chip id="calls" label="Anrufe und Kurznachrichten" />
        </ChipGroup>
      </Example>

      <Example title="Filters">
        <FilterGroup active={filter} onClick={(id) => setFilter(id ?? 'all')} testId="filters">
          <Filter id="all" text="All" testId="all" />
          <Filter id="allowed" text="Allowed" type="primary" testId="allowed" />
          <Filter id="blocked" text="Blocked" type="error" testId="blocked" />
        </FilterGroup>
        <br />
        <FilterGroup active={filter} size="large" onClick={(id) => setFilter(id ?? 'all')}>
          <Filter id="all" text="All" />
          <Filter id="allowed" text="Allowed" type="primary" />
          <Filter id="blocked" text="Blocked" type="error" />
        </FilterGroup>
      </Example>
    </>
  );
}
