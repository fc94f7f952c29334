import { randomUUID } from 'node:crypto';
import { authorized } from '../calls/authorized';
import { html, json } from '../http';
import { route, type Route } from '../routes';

/** The service's other web app, of which the sandbox shows only that one gets there. */
export const dashboardRoutes: readonly Route[] = [
  route(
    'POST v1/authentication/single-sign-on/token',
    authorized(() => json({ token: `sign-on-${randomUUID()}` })),
  ),
  route('GET dashboard/login/sso', () =>
    html('<!doctype html><title>Dashboard</title><h1>The web dashboard</h1>'),
  ),
];
