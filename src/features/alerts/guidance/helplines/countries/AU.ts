import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** Australia */
export const AU: CountryHelplines = {
  parents: {
    // Ages 12 to 25 and their families.
    // Source: official headspace.org.au/news/headspace-extends-phone-line-for-parents/
    mentalHealth: linkHelpline('headspace', 'https://headspace.org.au'),
    // Source: official pages raisingchildren.net.au; government-funded
    healthWellbeing: linkHelpline('Raising Children Network', 'https://raisingchildren.net.au'),
    // Source: official bullyingnoway.gov.au/parents; hansardsearch.parliament.sa.gov.au
    // (2025-08-21); public lists (2026-11-06)
    bullying: linkHelpline('Bullying No Way', 'https://bullyingnoway.gov.au'),
    // 24/7. Customarily written 13 11 14.
    // Source: official lifelineh2h.org.au/get-help/telephone-crisis-support/faqs/;
    // health.vic.gov.au telephone and online services; Wikipedia's lists of crisis lines and
    // emergency numbers (2026-10)
    crisisLine: phoneHelpline('Lifeline', '131114', '24 hours'),
    // Source: official www.esafety.gov.au/kids pages; health.vic.gov.au; Wikipedia's lists of
    // crisis lines and emergency numbers (2026-10)
    emergencyNumber: '000',
    // Source: official www.esafety.gov.au (Parents section in the site menu); public lists
    digitalSafety: linkHelpline('eSafety Commissioner', 'https://www.esafety.gov.au/parents'),
  },
  kids: {
    // Free, 24/7, ages 5 to 25. Customarily written 1800 55 1800.
    // Source: official yourtown.com.au web counselling page; www.esafety.gov.au/kids;
    // health.vic.gov.au
    youthSupport: phoneHelpline('Kids Helpline', '1800551800', '24 hours'),
    // Source: as the parents' crisisLine
    crisisLine: phoneHelpline('Lifeline', '131114', '24 hours'),
    // Source: official esafety.gov.au/report/what-is-serious-online-abuse
    threat: linkHelpline('eSafety Commissioner', 'https://www.esafety.gov.au/report'),
    // Source: official www.accce.gov.au media release (2024-07-08); public lists (2026-10-27)
    grooming: linkHelpline(
      'Australian Centre to Counter Child Exploitation (ACCCE)',
      'https://www.accce.gov.au/report',
    ),
    // Helps with bullying at school and online; removal of cyberbullying content:
    // esafety.gov.au/report.
    // Source: official pages kidshelpline.com.au
    bullying: linkHelpline('Kids Helpline', 'https://kidshelpline.com.au'),
    // Source: official esafety.gov.au/report/what-is-serious-online-abuse (image-based abuse);
    // police.sa.gov.au cyberbullying page
    takeItDown: linkHelpline('eSafety Commissioner', 'https://www.esafety.gov.au/report'),
  },
};
