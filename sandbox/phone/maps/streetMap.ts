/*
 * Builds a map from a canvas for the streets and HTML elements for what lies on them, and returns
 * the object by which the app steers it. The camera is the shared state: gestures, marker clicks
 * and showPositions change it through look, which limits the scale, paints the streets and places
 * the objects again. Objects have to go through show and remove, since draw places just those in
 * the set.
 */
import type { MapMarkerOptions, MapOptions, MapPosition, NativeMap } from '~/platform/nativeMaps';
import { between, frameAll } from './camera';
import { listenToGestures } from './mapGestures';
import { drawCircle, drawInfo, drawMarker, type DrawnObject } from './mapObjects';
import { scaleAtZoom, toWorld, type Camera, type Point } from './projection';
import { drawStreets } from './streets';

const FAR_AWAY = scaleAtZoom(3);
const TOWN: MapPosition = { lat: 52.5326, lng: 13.4153 };
const MAX_ZOOM = 18;

/** Fills an element of the page with a map, as the phone does. */
export function createStreetMap(element: HTMLElement, options: MapOptions): NativeMap {
  const page = element.ownerDocument;
  const layer = page.createElement('div');
  const canvas = page.createElement('canvas');
  layer.style.cssText = 'position:absolute;inset:0;overflow:hidden;touch-action:none';
  canvas.style.cssText = 'position:absolute;inset:0;width:100%;height:100%';
  layer.append(canvas);
  // The layer is placed absolutely, so without a positioned parent it would fill some element
  // further up the page.
  if (getComputedStyle(element).position === 'static') element.style.position = 'relative';
  element.append(layer);

  const { padding, maxZoom = MAX_ZOOM } = options.preferences ?? {};
  const objects = new Set<DrawnObject>();
  let camera: Camera = { center: toWorld(TOWN), scale: scaleAtZoom(13) };
  let areGesturesEnabled = true;
  let closeInfo = (): void => {};
  let frameRequest = 0;

  // The camera's center falls on the middle of the layer: at scale 100000 in a layer 400 wide, a
  // point 0.001 to the right of the center gets x = 100 + 200 = 300.
  const toPixels = ({ x, y }: Point): Point => ({
    x: (x - camera.center.x) * camera.scale + layer.clientWidth / 2,
    y: (y - camera.center.y) * camera.scale + layer.clientHeight / 2,
  });

  function draw(): void {
    const { clientWidth: width, clientHeight: height } = layer;
    const density = page.defaultView?.devicePixelRatio ?? 1;
    // Setting the size also empties the canvas and resets its transform, so the scaling by density
    // below does not add up from one draw to the next.
    canvas.width = width * density;
    canvas.height = height * density;
    const context = canvas.getContext('2d');
    if (!context || width === 0 || height === 0) return;
    context.scale(density, density);
    drawStreets(context, camera, width, height);
    for (const object of objects) object.place(camera, toPixels);
  }

  function look(next: Camera): void {
    // The upper limit is applied last, so it wins if maxZoom lies below the zoom of FAR_AWAY.
    const scale = Math.min(Math.max(next.scale, FAR_AWAY), scaleAtZoom(maxZoom));
    camera = { ...next, scale };
    draw();
  }

  function show(object: DrawnObject): DrawnObject {
    objects.add(object);
    object.place(camera, toPixels);
    return object;
  }

  function remove(object: DrawnObject): void {
    objects.delete(object);
    object.element.remove();
  }

  function openInfo(marker: MapMarkerOptions, onClose: () => void): void {
    // One box is open at a time. The old one closes even when the new marker has no title and
    // opens none.
    closeInfo();
    if (!marker.title) return;
    const info = show(drawInfo(layer, marker));
    closeInfo = () => {
      // Emptied first, so that a call of closeInfo from within onClose does not close the same box
      // twice.
      closeInfo = () => {};
      remove(info);
      onClose();
    };
  }

  function moveTo(target: Camera, durationMs: number): Promise<void> {
    cancelAnimationFrame(frameRequest);
    const [from, start] = [camera, performance.now()];
    return new Promise((resolve) => {
      const step = () => {
        // A duration of 0 counts as 1 ms, since 0 / 0 on the first step would give NaN and spoil
        // the camera.
        const part = Math.min(1, (performance.now() - start) / Math.max(1, durationMs));
        // The movement slows down toward its end: after half the time, 0.5 * 1.5 = 0.75 of the way
        // is done.
        look(between(from, target, part * (2 - part)));
        if (part < 1) frameRequest = requestAnimationFrame(step);
        else resolve();
      };
      step();
    });
  }

  listenToGestures(canvas, {
    isEnabled: () => areGesturesEnabled,
    onPan: (x, y) => {
      const { center, scale } = camera;
      // The center moves against the finger, so the map moves with it. Dividing by the scale turns
      // pixels into parts of the world.
      look({ scale, center: { x: center.x - x / scale, y: center.y - y / scale } });
    },
    onZoom: (factor) => look({ ...camera, scale: camera.scale * factor }),
    onTap: () => closeInfo(),
  });
  // An observer also reports once after it begins to observe, which brings the first drawing of
  // the streets.
  const sizeObserver = new ResizeObserver(draw);
  sizeObserver.observe(layer);

  return {
    onceReady: (listener) => void setTimeout(listener),

    addMarker(marker) {
      const listeners = { click: () => {}, infoClose: () => {} };
      let closeOwnInfo = (): void => {};
      const drawn = show(drawMarker(layer, marker));
      drawn.element.addEventListener('click', () => {
        openInfo(marker, () => {
          closeOwnInfo = () => {};
          listeners.infoClose();
        });
        // Here closeInfo closes this marker's box, or does nothing if it has no title. Keeping it
        // lets remove close this box and leave another marker's open.
        closeOwnInfo = closeInfo;
        // As on phones, so that there is room for the box.
        void moveTo({ ...camera, center: toWorld(marker.position) }, 200);
        listeners.click();
      });
      return Promise.resolve({
        setVisible: (isVisible) => void (drawn.element.hidden = !isVisible),
        onClick: (listener) => void (listeners.click = listener),
        onInfoClose: (listener) => void (listeners.infoClose = listener),
        remove() {
          closeOwnInfo();
          return Promise.resolve(remove(drawn));
        },
      });
    },

    addCircle(circle) {
      let { radius } = circle;
      const drawn = show(drawCircle(layer, circle, () => radius));
      return Promise.resolve({
        setRadius(meters) {
          radius = meters;
          // The camera has not moved, so this circle is placed alone and the streets need no new
          // drawing.
          drawn.place(camera, toPixels);
        },
        remove: () => Promise.resolve(remove(drawn)),
      });
    },

    showPositions(positions, { durationMs, isAnimated, padding: extra = 0 }) {
      // Without positions, the smallest and largest values in frameAll would be infinite and leave
      // no usable center.
      if (positions.length === 0) return Promise.resolve();
      const { top = 0, right = 0, bottom = 0, left = 0 } = padding ?? {};
      const target = frameAll(positions, {
        width: layer.clientWidth,
        height: layer.clientHeight,
        insets: {
          top: top + extra,
          right: right + extra,
          bottom: bottom + extra,
          left: left + extra,
        },
        maxZoom,
      });
      return moveTo(target, isAnimated ? durationMs : 0);
    },

    setAllGesturesEnabled: (isEnabled) => void (areGesturesEnabled = isEnabled),
    setClickable: (isClickable) => void (layer.style.pointerEvents = isClickable ? 'auto' : 'none'),
    clear() {
      closeInfo();
      // A Set may lose the entry being visited without the loop skipping others.
      for (const object of objects) remove(object);
      return Promise.resolve();
    },
    remove() {
      cancelAnimationFrame(frameRequest);
      sizeObserver.disconnect();
      layer.remove();
    },
  };
}
