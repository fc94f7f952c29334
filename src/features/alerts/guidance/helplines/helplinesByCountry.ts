import { AE } from './countries/AE';
import { AU } from './countries/AU';
import { BR } from './countries/BR';
import { CA } from './countries/CA';
import { CL } from './countries/CL';
import { CN } from './countries/CN';
import { DE } from './countries/DE';
import { ES } from './countries/ES';
import { FR } from './countries/FR';
import { GB } from './countries/GB';
import { IN } from './countries/IN';
import { IT } from './countries/IT';
import { JP } from './countries/JP';
import { MX } from './countries/MX';
import { NL } from './countries/NL';
import { NZ } from './countries/NZ';
import { SG } from './countries/SG';
import { TR } from './countries/TR';
import { US } from './countries/US';
import type { CountryHelplines } from './helpline';

/**
 * Whom parents and children can turn to, by the account's country. A wrong number can cost a life:
 * change one only with a source, noted beside it, and dial or open every entry before a release.
 */
export const HELPLINES_BY_COUNTRY: ReadonlyMap<string, CountryHelplines> = new Map(
  Object.entries({ US, CA, GB, AU, NZ, NL, FR, ES, IT, DE, SG, JP, CN, BR, MX, AE, IN, CL, TR }),
);
