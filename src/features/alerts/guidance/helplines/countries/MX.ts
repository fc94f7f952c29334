import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** Mexico */
export const MX: CountryHelplines = {
  parents: {
    // All ages.
    // Source: only public lists
    mentalHealth: linkHelpline(
      'Comisión Nacional de Salud Mental y Adicciones',
      'https://www.gob.mx/conasama',
    ),
    // Source: only public lists
    healthWellbeing: linkHelpline('UNICEF México', 'https://www.unicef.org/mexico/'),
    // One source; page is about violence against children in general. No stable national
    // anti-bullying site was found.
    // Source: only public lists (2026)
    bullying: linkHelpline(
      'UNICEF México – Protección contra la violencia',
      'https://www.unicef.org/mexico/proteccion-contra-la-violencia',
    ),
    // Free, 24 hours.
    // Source: eluniversal.com.mx 2025-12-24 (Secretaría de Salud / CONASAMA); tribunademexico.com
    // 2026-01-13; public lists
    crisisLine: phoneHelpline('Línea de la Vida', '800 911 2000', '24 hours'),
    // Source:
    // gob.mx/segob/prensa/conferencia-de-prensa-del-secretario-ejecutivo-del-sistema-nacional-de-seguridad-publica-alvaro-vizcaino-zamora
    // (official, 2016-10); nationwide since 2017-01
    emergencyNumber: '911',
    // INHOPE member.
    // Source: eluniversal.com.mx 2026-02-26; public lists (2026-11-01)
    digitalSafety: linkHelpline('Te Protejo México', 'https://teprotejomexico.org'),
  },
  kids: {
    // All ages; no national 24-hour phone line for children alone was found.
    // Source: as parents/crisisLine
    youthSupport: phoneHelpline('Línea de la Vida', '800 911 2000', '24 hours'),
    // Free, 24 hours.
    // Source: as parents/crisisLine
    crisisLine: phoneHelpline('Línea de la Vida', '800 911 2000', '24 hours'),
    // Immediate danger: 911.
    // Source: as parents/digitalSafety
    threat: linkHelpline('Te Protejo México', 'https://teprotejomexico.org'),
    // Takes reports of grooming and sextortion of under-18s.
    // Source: as parents/digitalSafety
    grooming: linkHelpline('Te Protejo México', 'https://teprotejomexico.org'),
    // Cyberbullying only.
    // Source: as parents/digitalSafety; public lists
    bullying: linkHelpline('Te Protejo México', 'https://teprotejomexico.org'),
    // Spanish page; worldwide, anonymous, for images taken under 18.
    // Source: only public lists (2026-09-24)
    takeItDown: linkHelpline('Take It Down', 'https://takeitdown.ncmec.org/es/'),
  },
};
