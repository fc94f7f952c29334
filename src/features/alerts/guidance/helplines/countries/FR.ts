import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** France */
export const FR: CountryHelplines = {
  parents: {
    // Source: Psycom's brochure 'Santé mentale et enfance' (vdocuments.fr, www.psycom.org);
    // parents.mda34.org/ressources (public body)
    mentalHealth: linkHelpline('Psycom', 'https://www.psycom.org'),
    // Source: only public lists (2023)
    healthWellbeing: linkHelpline('mpedia', 'https://www.mpedia.fr'),
    // The ministry's page, not the closed number 3020 (replaced by 3018 in 2024).
    // Source: e-enfance.org/programme-phare-plan-national-contre-le-harcelement-scolaire/ on the
    // ministry's programme; public lists
    bullying: linkHelpline(
      'Non au harcèlement',
      'https://www.education.gouv.fr/non-au-harcelement',
    ),
    // Source: official site, 3114.fr/que-se-passe-t-il-quand-je-contacte-le-3114/ (24 hours);
    // mayotte.ars.sante.fr (free, 24/7)
    crisisLine: phoneHelpline(
      '3114 – Numéro national de prévention du suicide',
      '3114',
      '24 hours',
    ),
    // 15, 17 and 18 reach the single services directly.
    // Source: news.lt copy of an ec.europa.eu notice (2009-02-12: 112 works in every EU country,
    // free); eur-lex.europa.eu 91998E000881 (Council Decision 91/396/EEC); madinin-art.net on the
    // government's 119 page (grave danger: 112)
    emergencyNumber: '112',
    // Source: numerama.com (2021-04, site 3018.fr, also for parents); mairie-villetaneuse.fr
    // (2023-09-28); betterinternetforkids.eu (2023-04-12), helpline of the French Safer Internet
    // Centre
    digitalSafety: linkHelpline('3018', 'https://3018.fr'),
  },
  kids: {
    // Chosen because it is run by the state, free and open day and night. It is meant for children
    // in danger or at risk; Fil Santé Jeunes (0800235236, 9:00-23:00, ages 12-25) is the gentler
    // line for everyday worries.
    // Source: madinin-art.net copies of the government's notices (2023-09: free, 24/7, children up
    // to 21); actionenfance.org (official site allo119.gouv.fr)
    youthSupport: phoneHelpline('119 – Allô Enfance en danger', '119', '24 hours'),
    // Source: official site, 3114.fr; mayotte.ars.sante.fr
    crisisLine: phoneHelpline(
      '3114 – Numéro national de prévention du suicide',
      '3114',
      '24 hours',
    ),
    // Not for emergencies: 17 or 112.
    // Source: service-public.gouv.fr/particuliers/vosdroits/R17674 (checked 2025-09-22);
    // puy-de-dome.gouv.fr (2022-11-17, address); agglo-paysdemeaux.fr (open to minors)
    threat: linkHelpline('PHAROS', 'https://www.internet-signalement.gouv.fr'),
    // Source: mairie-villetaneuse.fr (2023-09-28: all digital violence, sexual violence, webcam
    // blackmail); numerama.com (2021-04)
    grooming: linkHelpline('3018', 'https://3018.fr'),
    // Source: aidodarons.com (since 2024 the single number for school and online bullying);
    // mairie-villetaneuse.fr (2023-09-28)
    bullying: linkHelpline('3018', 'https://3018.fr'),
    // Source: 20minutes.fr (2023-02-13) and mairie-villetaneuse.fr (2023-09-28): has harmful
    // accounts and contents removed within hours
    takeItDown: linkHelpline('3018', 'https://3018.fr'),
  },
};
