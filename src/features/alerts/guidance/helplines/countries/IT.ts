import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** Italy */
export const IT: CountryHelplines = {
  parents: {
    // No national public portal on children's mental health was found.
    // Source: official site, azzurro.it/bilancio-sociale; agensir.it (2025: 36.8 % of its cases
    // concern mental health); tiscali.it (adults are advised too)
    mentalHealth: linkHelpline('Telefono Azzurro', 'https://azzurro.it'),
    // Source: it.teknopedia.teknokrat.ac.id copy of the Wikipedia article (official address);
    // public lists
    healthWellbeing: linkHelpline(
      'Ospedale Pediatrico Bambino Gesù',
      'https://www.ospedalebambinogesu.it',
    ),
    // Italian Safer Internet Centre, led by the Ministry of Education.
    // Source: official site, generazioniconnesse.it/site/it/english-presentation/;
    // better-internet-for-kids.europa.eu/saferinternetday/italy (2026-01)
    bullying: linkHelpline('Generazioni Connesse', 'https://www.generazioniconnesse.it'),
    // NOT open 24 hours (0:00-9:00 closed). Italy had no national 24-hour suicide line in 2025-09;
    // a bill for one was pending, so check again. The older 199284284 is out of date. 800334343 is
    // 24-hour and free but belongs to the Veneto region.
    // Source: agensir.it/?p=1502724 (2025-09-10: every day 9:00-24:00, 02 2327 2327)
    crisisLine: phoneHelpline('Telefono Amico Italia', '0223272327', {
      from: '09:00',
      to: '24:00',
    }),
    // Source: news.lt copy of an ec.europa.eu notice (2009-02-12: 112 works in every EU country,
    // free); eur-lex.europa.eu 91998E000881 (Council Decision 91/396/EEC);
    // comune.trieste.it/114-emergenza-infanzia (names 112)
    emergencyNumber: '112',
    // Source: quotidianodifoggia.it (Adnkronos, 2025-04: official site of the postal police,
    // www.commissariatodips.it)
    digitalSafety: linkHelpline('Commissariato di P.S. online', 'https://www.commissariatodips.it'),
  },
  kids: {
    // Source: tg24.sky.it (2025-04-23: free, 24 hours, landline and mobile);
    // avvenire.it/per-telefono-azzurro-linee-attive-anche-a-natale_102484 (undated, 24 hours)
    youthSupport: phoneHelpline('Telefono Azzurro', '19696', '24 hours'),
    // Chosen over the parents' line, which is closed at night and made for adults.
    // Source: official site, 114.it/new/chi-siamo (free, 24 hours); azzurro.it (names suicide
    // attempts and self-harm); tg24.sky.it (2025-04-23)
    crisisLine: phoneHelpline('114 Emergenza Infanzia', '114', '24 hours'),
    // Source: official site, 114.it/new/chi-siamo; azzurro.it (names illegal messages and contents
    // on the internet)
    threat: phoneHelpline('114 Emergenza Infanzia', '114', '24 hours'),
    // Source: quotidianodifoggia.it (Adnkronos, 2025-04: minors report sexual blackmail there);
    // rosetosportiva.net (police chief: report grooming there)
    grooming: linkHelpline('Commissariato di P.S. online', 'https://www.commissariatodips.it'),
    // Source: avvenire.it (chat and lines, names bullying and cyberbullying); tg24.sky.it
    // (2025-04-23, chat on azzurro.it)
    bullying: linkHelpline('Telefono Azzurro', 'https://azzurro.it'),
    // The image never leaves the device. The data protection authority's form
    // (garanteprivacy.it/temi/revengeporn) is for ages 14 and over and asks for the material
    // itself.
    // Source: official site, takeitdown.ncmec.org/nl/veelgestelde-vragen/ (under 18 anywhere in the
    // world); key4biz.it and tg24.sky.it (2024-02: available in Italian)
    takeItDown: linkHelpline('Take It Down (NCMEC)', 'https://takeitdown.ncmec.org'),
  },
};
