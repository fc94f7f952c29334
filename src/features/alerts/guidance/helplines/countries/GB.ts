import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** United Kingdom */
export const GB: CountryHelplines = {
  parents: {
    // Source: official youngminds.org.uk press page (2021); public lists
    mentalHealth: linkHelpline('YoungMinds', 'https://www.youngminds.org.uk/parent/'),
    // Service details are for England; Scotland, Wales and Northern Ireland have their own NHS
    // sites.
    // Source: only public lists (2026-08-03)
    healthWellbeing: linkHelpline('NHS', 'https://www.nhs.uk'),
    // Source: kent.gov.uk bullying page recommends it; public lists (2026-06-06)
    bullying: linkHelpline('Anti-Bullying Alliance', 'https://anti-bullyingalliance.org.uk'),
    // Free, 24/7. Customarily written 116 123. Replaced 08457 90 90 90.
    // Source: official www.samaritans.org/how-we-can-help/contact-samaritan/; Wikipedia's lists of
    // crisis lines and emergency numbers (2026-10)
    crisisLine: phoneHelpline('Samaritans', '116123', '24 hours'),
    // 112 works too.
    // Source: official www.ceopeducation.co.uk/parents/get-help/reporting-an-incident/; Wikipedia's
    // lists of crisis lines and emergency numbers (2026-10)
    emergencyNumber: '999',
    // Advice hub for all online risks. Grooming itself is reported to CEOP (the children's
    // "grooming" entry).
    // Source: only public lists
    digitalSafety: linkHelpline(
      'NSPCC online safety',
      'https://www.nspcc.org.uk/keeping-children-safe/online-safety/',
    ),
  },
  kids: {
    // Free, under 19. Customarily written 0800 1111.
    // Source: CEOP/NHS pages: cnwl.nhs.uk/camhs/children-and-young-people/eating-disorders;
    // thetelegraphandargus.co.uk NSPCC column (2024-11); public lists
    youthSupport: phoneHelpline('Childline', '08001111'),
    // Any age.
    // Source: as the parents' crisisLine
    crisisLine: phoneHelpline('Samaritans', '116123', '24 hours'),
    // For ages 13 and over; legal but harmful content incl. threats. Crimes and danger: police
    // (999).
    // Source: official pages reportharmfulcontent.com/who-are-we/ and
    // swgfl.org.uk/helplines/report-harmful-content/; public lists (2026)
    threat: linkHelpline('Report Harmful Content', 'https://reportharmfulcontent.com'),
    // Source: official www.ceopeducation.co.uk/parents/get-help/reporting-an-incident/; public
    // lists
    grooming: linkHelpline('CEOP Safety Centre', 'https://www.ceop.police.uk/Safety-Centre/'),
    // Source: en.wikipedia.org/wiki/Childline (home page); cnwl.nhs.uk
    bullying: linkHelpline('Childline', 'https://www.childline.org.uk'),
    // The long address behind it has changed several times, so the short one is used. Open it once
    // before release.
    // Source: service: official iwf.org.uk/what-we-do/why-we-exist/report-remove,
    // learning.nspcc.org.uk/research-resources/report-remove; public lists
    takeItDown: linkHelpline(
      'Report Remove (Childline and IWF)',
      'https://www.childline.org.uk/remove',
    ),
  },
};
