/**
 * Lists the values that the layout props accept, as types only, so nothing here checks them at run
 * time. Most end up inside class names: padding '16' becomes rck-layout--padding-spacing-16, which
 * means a new value also needs a matching CSS rule.
 */
export type SpacingText =
  | '0'
  | '4'
  | '8'
  | '12'
  | '16'
  | '24'
  | '32'
  | '40'
  | '48'
  | '56'
  | '72'
  | '80'
  | '88'
  | '96'
  | '104'
  | '112'
  | '160'
  | '200';

/**
 * Numbers and strings give the same class, but zero exists only as '0': the class helpers skip
 * falsy values, so a numeric 0 would add nothing.
 */
export type SpacingStep =
  | SpacingText
  | 4
  | 8
  | 12
  | 16
  | 24
  | 32
  | 40
  | 48
  | 56
  | 72
  | 80
  | 88
  | 96
  | 104
  | 112
  | 160
  | 200;

/**
 * Percentages are written with pc in class names, as in rck-layout--width-100pc.
 */
export type LayoutSize =
  | '0'
  | '24'
  | '32'
  | '40'
  | '48'
  | '56'
  | '72'
  | '80'
  | '104'
  | '120'
  | '160'
  | '200'
  | '240'
  | '280'
  | '296'
  | '320'
  | '360'
  | '400'
  | '440'
  | '480'
  | '520'
  | '584'
  | '800'
  | '1000'
  | '25%'
  | '50%'
  | '75%'
  | '100%'
  | '25vh'
  | '50vh'
  | '75vh'
  | '100vh'
  | '25vw'
  | '50vw'
  | '75vw'
  | '100vw'
  | 'auto';

/**
 * The dot turns into a dash in the class name, so '1.5' ends in 1-5.
 */
export type LineHeight =
  | '1'
  | '1.1'
  | '1.2'
  | '1.3'
  | '1.4'
  | '1.5'
  | '1.6'
  | '1.7'
  | '1.8'
  | '1.9'
  | '2';

/**
 * Kept as strings so that '0' passes the truthiness checks in the flex class helpers.
 */
export type FlexNumber =
  | '0'
  | '1'
  | '2'
  | '3'
  | '4'
  | '5'
  | '6'
  | '7'
  | '8'
  | '9';

export type MainAxis =
  | 'row'
  | 'column'
  | 'row-reverse'
  | 'column-reverse';

export type FlexWrap =
  | 'nowrap'
  | 'wrap'
  | 'wrap-reverse';

export type MainAxisAlignment =
  | 'flex-start'
  | 'flex-end'
  | 'start'
  | 'end'
  | 'left'
  | 'right'
  | 'center'
  | 'space-between'
  | 'space-around'
  | 'space-evenly';

export type CrossAxisAlignment =
  | 'flex-start'
  | 'flex-end'
  | 'start'
  | 'end'
  | 'self-start'
  | 'self-end'
  | 'center'
  | 'baseline'
  | 'stretch';

export type CrossAxisLineSpacing =
  | 'flex-start'
  | 'flex-end'
  | 'start'
  | 'end'
  | 'center'
  | 'normal'
  | 'space-between'
  | 'space-around'
  | 'space-evenly'
  | 'stretch';

export type FlexBasis =
  | '0'
  | '25%'
  | '50%'
  | '75%'
  | '100%'
  | 'auto'
  | 'fit-content'
  | 'max-content'
  | 'min-content';

export type AlignSelf =
  | 'flex-start'
  | 'flex-end'
  | 'end'
  | 'self-start'
  | 'self-end'
  | 'center'
  | 'baseline'
  | 'stretch';

