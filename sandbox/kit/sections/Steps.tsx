/*
 * Shows the kit's tabs, step bar, selection bar and multi-step component with enough state around
 * them to be operated. The tabs and the selection bar are controlled from here: a callback stores
 * the new name or index, and the next render hands it back as active flags, a title or bounds.
 * MultiStep is instead given a list of steps and a starting name, and its steps move by the
 * controls it passes to them. A counter at the end forces the owner to render again while a step
 * is showing.
 */
import { useState } from 'react';
import { Button } from '~/kit/buttons/Button';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { MultiStep, type StepControls } from '~/kit/steps/MultiStep';
import { SelectionBar } from '~/kit/steps/SelectionBar';
import { Stepbar } from '~/kit/steps/Stepbar';
import { getPanelAttributes, TabPanel } from '~/kit/steps/TabPanel';
import { Tabs } from '~/kit/steps/Tabs';
import { Example, Row } from '../Example';

export const title = 'Tabs and steps';

/**
 * The selection bar walks this list by index, so its length decides where the bar ends.
 */
const devices = ["Mila's tablet", "Noah's phone", 'Chromebook der Grundschule am Lindenplatz'];

/**
 * Builds one entry for MultiStep. The name is both the key that go() looks for and the text shown,
 * so the button "To the start" depends on the list holding a step called exactly "Name".
 */
function stepCalled(name: string) {
  // A step is a function of the controls, closed over its name. It prints the transition it was
  // given next to that name, which makes the direction of a move readable in the page.
  const step = ({ next, prev, go, transition }: StepControls) => (
    <>
      <p data-testid="shown-step">
        {name} ({transition})
      </p>
      <Row>
        <Button size="small" buttonType="secondary" label="Back" onClick={prev} />
        <Button size="small" label="Next" onClick={next} />
        <Button size="small" buttonType="plain" label="To the start" onClick={() => go('Name')} />
      </Row>
    </>
  );
  // Used directly as a map callback: the index and array that map also passes are ignored, as only
  // the name is declared.
  return { name, step };
}

export default function Steps() {
  // Has to start as the name of one of the panels, because each active flag is a comparison with
  // it. The disabled panel has no such comparison.
  const [tab, setTab] = useState('allowed');
  // Drives three things at once: the active panel, the solid or regular icon family, and the
  // attributes of the span outside the Tabs, which tie it to the chosen tab by name.
  const [view, setView] = useState('now');
  // An index into devices. At 0 hasPrev is false and hasNext is true; at 2, the last of three, 2 <
  // 2 makes hasNext false. The click handlers add or subtract without clamping, so these flags are
  // what keeps the index in range.
  const [device, setDevice] = useState(0);
  // Raising this renders the whole section again, and stepCalled then returns new step functions
  // under the same names. The step being shown can so be watched while its owner redraws.
  const [renders, setRenders] = useState(0);

  return (
    <>
      <Example title="Tabs">
        <Tabs testId="rules" animateOnChange onChange={setTab}>
          <TabPanel name="allowed" content="Allowed" active={tab === 'allowed'}>
            <p>Always there.</p>
          </TabPanel>
          <TabPanel name="blocked" content="Blocked" active={tab === 'blocked'}>
            <p>Never there.</p>
          </TabPanel>
          <TabPanel name="off" content="Off" disabled>
            <p>Not to be seen.</p>
          </TabPanel>
          <TabPanel name="all" content="All" active={tab === 'all'}>
            <p>Both of them.</p>
          </TabPanel>
        </Tabs>
      </Example>

      <Example title="As wide as their labels, long labels, colours">
        <Row>
          <Tabs testId="view" hugContent onChange={setView}>
            <TabPanel
              name="now"
              active={view === 'now'}
              content={
                <Icon
                  type={IconType.clock}
                  family={view === 'now' ? 'fa-solid' : 'fa-regular'}
                  ariaHidden={false}
                  ariaLabel="Current rules"
                />
              }
            />
            <TabPanel
              name="devices"
              active={view === 'devices'}
              content={
                <Icon
                  type={IconType.laptopMobile}
                  family={view === 'devices' ? 'fa-solid' : 'fa-regular'}
                  ariaHidden={false}
                  ariaLabel="Devices"
                />
              }
            />
          </Tabs>
          <span {...getPanelAttributes(view)}>What a tab shows can stand anywhere.</span>
        </Row>
        <Row>
          <Tabs showSeparator={false}>
            <TabPanel
              name="de-1"
              content="Standortverlauf"
              active
              activeColor="primary"
              activeColorVariant="dark"
            >
              Langer Inhalt
            </TabPanel>
            <TabPanel name="de-2" content="Bildschirmzeitbeschränkungen" />
            <TabPanel name="de-3" content="Benachrichtigungen" />
          </Tabs>
        </Row>
      </Example>

      <Example title="Step bar">
        <Stepbar steps={['Child', 'Device', 'Connect', 'Done']} activeStep={2} testId="setup" />
        <br />
        <Stepbar steps={['1', '2', '3']} hideLabels />
      </Example>

      <Example title="Selection bar">
        <SelectionBar
          title={devices[device]}
          hasPrev={device > 0}
          hasNext={device < devices.length - 1}
          onClickPrev={() => setDevice(device - 1)}
          onClickNext={() => setDevice(device + 1)}
        />
      </Example>

      <Example title="Several steps in one place">
        <MultiStep steps={['Name', 'Time', 'Summary'].map(stepCalled)} activeStep="Time" />
        <br />
        <Button
          size="small"
          buttonType="plain"
          label={`Draw the owner again (${renders})`}
          onClick={() => setRenders(renders + 1)}
        />
      </Example>
    </>
  );
}
