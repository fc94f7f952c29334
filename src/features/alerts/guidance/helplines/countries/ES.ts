import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** Spain */
export const ES: CountryHelplines = {
  parents: {
    // Run by the Sant Joan de Déu hospitals; for all ages, with children's topics.
    // Source: official site, som360.org/ca/qui-som; religiondigital.org (2024-10: more than a
    // million users)
    mentalHealth: linkHelpline('SOM Salud Mental 360', 'https://www.som360.org'),
    // Source: only public lists
    healthWellbeing: linkHelpline(
      'EnFamilia (Asociación Española de Pediatría)',
      'https://enfamilia.aeped.es',
    ),
    // The ministry's own bullying line is 900018018 (24 hours); its web page has no short address.
    // Source: official site, www.anar.org/en/author/anarcomunica/ (24-hour chat); infobae.com
    // (2026-01-15: ANAR answered the ministry's bullying line)
    bullying: linkHelpline('Fundación ANAR', 'https://www.anar.org'),
    // Source: rtve.es (2022-05-09, Ministry of Health: free, 24/7); cadenaser.com (2023-05-10)
    crisisLine: phoneHelpline('024 – Línea de atención a la conducta suicida', '024', '24 hours'),
    // Source: news.lt copy of an ec.europa.eu notice (2009-02-12: 112 works in every EU country,
    // free); eur-lex.europa.eu 91998E000881 (Council Decision 91/396/EEC); elnacional.cat (2022:
    // 024 hands grave cases to 112)
    emergencyNumber: '112',
    // Formerly Internet Segura for Kids (is4k.es). Its phone line is 017, 8:00-23:00.
    // Source: official site, incibe.es/menores/ayuda/preguntas-frecuentes;
    // better-internet-for-kids.europa.eu/en/saferinternetday/spain (2025-12)
    digitalSafety: linkHelpline('INCIBE – Menores', 'https://www.incibe.es/menores'),
  },
  kids: {
    // Preferred to 116111, which every region runs itself and not everywhere through ANAR. Newest
    // dated official page is 2017.
    // Source: official site,
    // anar.org/anar-participa-en-la-primera-reunion-sobre-el-plan-de-prevencion-del-suicidio (about
    // 2017); diarideterrassa.com (24 hours); hacerfamilia.com (2015-04: free, whole country);
    // public lists
    youthSupport: phoneHelpline('Teléfono ANAR', '900202010', '24 hours'),
    // Source: rtve.es (2022-05-09); cadenaser.com (2023-02-24: 30 % of callers under 30)
    crisisLine: phoneHelpline('024 – Línea de atención a la conducta suicida', '024', '24 hours'),
    // Source: official site, incibe.es/menores/ayuda/preguntas-frecuentes (names its reporting
    // line); betterinternetforkids.eu/ro/sic/spain (2023-08, hotline)
    threat: linkHelpline('INCIBE – Menores', 'https://www.incibe.es/menores'),
    // Source: surinenglish.com (2024-03-18: help line for minors, names grooming);
    // incibe.es/menores/ayuda/preguntas-frecuentes
    grooming: linkHelpline('INCIBE – Menores', 'https://www.incibe.es/menores'),
    // Source: official site, www.anar.org/en/author/anarcomunica/ (free chat, 24 hours, whole
    // country); childhelplineinternational.org/20-years-20-voices-anar-spain/ (2023)
    bullying: linkHelpline('Fundación ANAR', 'https://www.anar.org'),
    // Under 14 a parent has to report.
    // Source: lalfas.es (municipality, states the address); telecinco.es (2025-10-11);
    // ampajuangris.org (ages 14-17 may report on their own)
    takeItDown: linkHelpline('Canal Prioritario (AEPD)', 'https://www.aepd.es/canalprioritario'),
  },
};
