/**
 * Types the part of the Google Maps places library that the app uses and creates its two services.
 * The library is looked up on the global google object at each creation, so its script has to have
 * run before. Results arrive through callbacks with a status, and the result can be null.
 */
export interface PlacePrediction {
  readonly place_id: string;
  readonly structured_formatting: {
    readonly main_text: string;
    readonly secondary_text?: string;
  };
}

/**
 * Either field may be absent, and the coordinates are functions to be called, not numbers.
 */
interface PlaceDetails {
  readonly formatted_address?: string;
  readonly geometry?: { readonly location: { lat: () => number; lng: () => number } };
}

/** The status is "OK", "ZERO_RESULTS", or says what went wrong. */
type PlacesCallback<T> = (result: T | null, status: string) => void;

/**
 * Passing the same session token here and to getDetails lets Google group the typing and the final
 * choice as one session.
 */
interface PlacesAutocompleteService {
  getPlacePredictions: (
    request: { input: string; sessiontoken: unknown; types: readonly string[] },
    callback: PlacesCallback<readonly PlacePrediction[]>,
  ) => void;
}

interface PlacesDetailsService {
  getDetails: (
    request: { placeId: string; sessiontoken: unknown; fields: readonly string[] },
    callback: PlacesCallback<PlaceDetails>,
  ) => void;
}

interface PlacesLibrary {
  AutocompleteService: new () => PlacesAutocompleteService;
  PlacesService: new (element: HTMLElement) => PlacesDetailsService;
}

declare global {
  var google: { readonly maps?: { readonly places?: PlacesLibrary } } | undefined;
}

function getLibrary(): PlacesLibrary {
  const library = globalThis.google?.maps?.places;
  if (!library) throw new Error('The places library is not loaded');
  return library;
}

/** Suggests places for a text. */
export function createPlacesAutocompleteService(): PlacesAutocompleteService {
  // The parentheses matter: without them, new would apply to getLibrary itself instead of the
  // class it returns.
  return new (getLibrary().AutocompleteService)();
}

/** Tells more of one place; the library wants an element to put its credits in. */
export function createPlacesDetailsService(element: HTMLElement): PlacesDetailsService {
  return new (getLibrary().PlacesService)(element);
}
