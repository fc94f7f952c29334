/*
 * Builds the address of a static map picture and signs it with HMAC-SHA1, using the tenant's
 * secret.
 */
import { hmac } from '@noble/hashes/hmac.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { tenant } from '~/config/tenant';

const { static_maps_url, static_maps_api_key, static_maps_api_signature_secret } =
  tenant.tenant.parents_app.google_api;

/**
 * The secret may use the URL alphabet, which atob doesn't take, so - and _ become + and / first.
 */
function decodeBase64(text: string): Uint8Array {
  const binary = atob(text.replaceAll('-', '+').replaceAll('_', '/'));
  return Uint8Array.from(binary, (character) => character.charCodeAt(0));
}

function encodeBase64ForUrl(bytes: Uint8Array): string {
  return btoa(String.fromCharCode(...bytes))
    .replaceAll('+', '-')
    .replaceAll('/', '_');
}

/** A picture of the map around a position. Without a key for the maps service there is none. */
export function buildStaticMapUrl(latitude: number, longitude: number): string | null {
  if (!static_maps_api_key) return null;
  const position = `${latitude},${longitude}`;
  const url = encodeURI(
    `${static_maps_url}?center=${position}&zoom=15&size=640x540&scale=2&markers=|${position}&key=${static_maps_api_key}`,
  );
  // The signature covers path and query without the origin. It is taken after encodeURI, when | is
  // already %7C, so that it matches the text that is sent.
  const signed = url.slice(new URL(url).origin.length);
  const secret = decodeBase64(static_maps_api_signature_secret);
  const signature = hmac(sha1, secret, new TextEncoder().encode(signed));
  return `${url}&signature=${encodeBase64ForUrl(signature)}`;
}
