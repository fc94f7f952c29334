import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** Netherlands */
export const NL: CountryHelplines = {
  parents: {
    // Source: official site, kenniscentrum-kjp.nl/ouders-jongeren/wegwijs-zorg/ (section for
    // parents; site active 2022 or later)
    mentalHealth: linkHelpline(
      'Kenniscentrum Kinder- en Jeugdpsychiatrie',
      'https://kenniscentrum-kjp.nl',
    ),
    // General health site with children's topics; not children only.
    // Source: official site, thuisarts.nl/over-thuisartsnl; icthealth.nl (2021-07): made by the
    // Dutch College of General Practitioners
    healthWellbeing: linkHelpline('Thuisarts.nl', 'https://www.thuisarts.nl'),
    // Source: official site, stoppestennu.nl and
    // stoppestennu.nl/kenniscentrum-pesten-voor-ouders-opvoeders-stop-pesten-nu
    bullying: linkHelpline('Stichting Stop Pesten Nu', 'https://www.stoppestennu.nl'),
    // 0800-0113 also works. Older sources (before 2020) name 0900-0113.
    // Source: upday.com/nl (ANP, 2025-10-03: 113 is now free, 24/7); official site
    // 113.nl/schoolopdracht ('Bel gratis 113')
    crisisLine: phoneHelpline('113 Zelfmoordpreventie', '113', '24 hours'),
    // Source: news.lt copy of an ec.europa.eu notice (2009-02-12: 112 works in every EU country,
    // free); eur-lex.europa.eu 91998E000881 (Council Decision 91/396/EEC); nltimes.nl (2020-01-28)
    emergencyNumber: '112',
    // Source: official site, helpwanted.nl/en;
    // better-internet-for-kids.europa.eu/en/sic/netherlands (2024-10), helpline of the Dutch Safer
    // Internet Centre
    digitalSafety: linkHelpline('Helpwanted', 'https://www.helpwanted.nl'),
  },
  kids: {
    // Daily 11:00-21:00 in the sources of 2019, not 24 hours. Newest dated source is 2019; undated
    // newer repositories agree.
    // Source: vriendenkindertelefoon.nl/kindertelefoon (one national free number);
    // culemborg.nl/kindermishandeling (municipality); flaironline.nl (2019-09)
    youthSupport: phoneHelpline('De Kindertelefoon', '08000432', { from: '11:00', to: '21:00' }),
    // Source: upday.com/nl (ANP, 2025-10-03); 113.nl/schoolopdracht
    crisisLine: phoneHelpline('113 Zelfmoordpreventie', '113', '24 hours'),
    // Meldknop.nl would name threats more directly, but no recent source shows that it is still
    // kept up.
    // Source: official site, helpwanted.nl/en/privacy-statement (inappropriate online behaviour can
    // be reported there); helpwanted.nl/en (cyber-stalking, sextortion)
    threat: linkHelpline('Helpwanted', 'https://www.helpwanted.nl'),
    // Source: official site, helpwanted.nl/en (names grooming)
    grooming: linkHelpline('Helpwanted', 'https://www.helpwanted.nl'),
    // Source: De Kindertelefoon's own magazine (deploy.doczz.net/doc/2916857,
    // www.kindertelefoon.nl); metronieuws.nl (2019-09: bullying is the most frequent topic)
    bullying: linkHelpline('De Kindertelefoon', 'https://www.kindertelefoon.nl'),
    // Source: official site, helpwanted.nl/en ('can assist you in removing your images');
    // offlimits.nl (2024-06-11)
    takeItDown: linkHelpline('Helpwanted', 'https://www.helpwanted.nl'),
  },
};
