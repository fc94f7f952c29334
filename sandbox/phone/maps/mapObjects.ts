/*
 * Makes the HTML elements for markers, circles and info boxes, each with a place function that
 * moves it to where the camera sees it. The world point is worked out once when the element is
 * made, and place turns it into pixels with the function it is handed. Nothing here calls place,
 * so an element lies at the layer's top left corner until the caller does.
 */
import type { MapCircleOptions, MapMarkerOptions } from '~/platform/nativeMaps';
import { metersToWorld, toWorld, type Camera, type Point } from './projection';

/** Something that lies on the map and follows its camera. */
export interface DrawnObject {
  readonly element: HTMLElement;
  readonly place: (camera: Camera, toPixels: (point: Point) => Point) => void;
}

function add(parent: HTMLElement, tag: 'button' | 'div', style: string): HTMLElement {
  const element = parent.ownerDocument.createElement(tag);
  element.style.cssText = `position:absolute;left:0;top:0;${style}`;
  parent.append(element);
  return element;
}

export function drawMarker(layer: HTMLElement, options: MapMarkerOptions): DrawnObject {
  // Without an anchor, the middle of the icon's lower edge marks the spot: an icon of 40 by 50
  // gets [20, 50], so for pixel (100, 100) its corner lies at (80, 50).
  const { url, size, anchor = [size.width / 2, size.height] } = options.icon;
  const point = toWorld(options.position);
  const element = add(layer, 'button', 'z-index:2;padding:0;border:0;background:none');
  element.setAttribute('aria-label', options.title ?? 'Marker');
  element.hidden = options.isVisible === false;
  const image = layer.ownerDocument.createElement('img');
  Object.assign(image, { src: url, alt: '', draggable: false, ...size });
  image.style.display = 'block';
  element.append(image);

  return {
    element,
    place(_camera, toPixels) {
      const { x, y } = toPixels(point);
      element.style.transform = `translate(${x - anchor[0]}px,${y - anchor[1]}px)`;
    },
  };
}

export function drawCircle(
  layer: HTMLElement,
  { center, fillColor, strokeColor }: MapCircleOptions,
  getRadius: () => number,
): DrawnObject {
  const point = toWorld(center);
  const element = add(layer, 'div', 'z-index:1;border-radius:50%;pointer-events:none');
  element.dataset['testid'] = 'map-circle';
  element.style.background = fillColor;
  element.style.border = `1px solid ${strokeColor}`;

  return {
    element,
    place({ scale }, toPixels) {
      // The radius is read at each placing, so a new one shows as soon as place is called again.
      const radius = metersToWorld(getRadius(), center) * scale;
      const { x, y } = toPixels(point);
      element.style.width = `${radius * 2}px`;
      element.style.height = `${radius * 2}px`;
      element.style.transform = `translate(${x - radius}px,${y - radius}px)`;
    },
  };
}

/** The small box that names a marker. */
export function drawInfo(layer: HTMLElement, options: MapMarkerOptions): DrawnObject {
  const point = toWorld(options.position);
  const element = add(
    layer,
    'div',
    'z-index:3;max-width:220px;padding:8px 12px;border-radius:12px;background:#fff;color:#23243d;' +
      'box-shadow:0 4px 16px rgba(35,36,61,.2);font:600 13px/18px system-ui;pointer-events:none',
  );
  element.textContent = options.title ?? '';
  if (options.snippet) {
    const snippet = layer.ownerDocument.createElement('div');
    snippet.style.fontWeight = '400';
    snippet.textContent = options.snippet;
    element.append(snippet);
  }

  return {
    element,
    place(_camera, toPixels) {
      const { x, y } = toPixels(point);
      // The height can be measured because add has already put the box into the layer. With y at
      // 300, an icon 50 high and a box 40 high, top is 300 - 50 - 40 - 6 = 204.
      const top = y - options.icon.size.height - element.offsetHeight - 6;
      element.style.transform = `translate(${x - element.offsetWidth / 2}px,${top}px)`;
    },
  };
}
