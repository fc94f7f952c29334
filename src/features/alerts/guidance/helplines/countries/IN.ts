import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** India */
export const IN: CountryHelplines = {
  parents: {
    // Source: service: see crisisLine; public lists
    mentalHealth: linkHelpline('Tele MANAS', 'https://telemanas.mohfw.gov.in'),
    // Source: only public lists
    healthWellbeing: linkHelpline('UNICEF India', 'https://www.unicef.org/india'),
    // Source:
    // https://vikaspedia.in/education/childrens-corner/child-rights/child-protection-1/pocso-e-button-for-children
    // (POCSO e-Box, also cyber crimes against children); public lists
    bullying: linkHelpline(
      'National Commission for Protection of Child Rights (NCPCR)',
      'https://ncpcr.gov.in',
    ),
    // Free, 24 hours, 20 languages. The older KIRAN line 1800-599-0019, still in many lists, was
    // not chosen (believed merged into Tele MANAS; not checked).
    // Source:
    // https://theshillongtimes.com/2025/02/07/tele-manas-mental-health-helpline-handles-over-18-1-lakh-calls-centre/
    // and
    // https://www.lokmattimes.com/technology/over-29-lakh-phone-calls-handled-by-tele-manas-cells-savitri-thakur-2/
    // (government answers in parliament, 2025); public lists
    crisisLine: phoneHelpline('Tele MANAS', '14416', '24 hours'),
    // Source:
    // https://www.lokmattimes.com/technology/over-29-lakh-phone-calls-handled-by-tele-manas-cells-savitri-thakur-2/
    // (2025-12-13); public lists (2026-10)
    emergencyNumber: '112',
    // Source: https://cybercrime.gov.in/Accept.aspx (the portal itself: reports on women and
    // children, also anonymous)
    digitalSafety: linkHelpline(
      'National Cyber Crime Reporting Portal',
      'https://cybercrime.gov.in',
    ),
  },
  kids: {
    // 24 hours, free. Formerly Childline; since 2023 run by the states and linked with 112. The
    // number stayed.
    // Source:
    // https://www.lokmattimes.com/technology/over-29-lakh-phone-calls-handled-by-tele-manas-cells-savitri-thakur-2/
    // (government, 2025-12-13);
    // https://goa9media.com/2023/06/21/under-comprehensive-thinking-of-one-nation-one-helpline-government-decided-to-link-child-helpline-with-erss-112
    youthSupport: phoneHelpline('Child Helpline 1098', '1098', '24 hours'),
    // Free, 24 hours, 20 languages. The older KIRAN line 1800-599-0019, still in many lists, was
    // not chosen (believed merged into Tele MANAS; not checked).
    // Source:
    // https://theshillongtimes.com/2025/02/07/tele-manas-mental-health-helpline-handles-over-18-1-lakh-calls-centre/
    // and
    // https://www.lokmattimes.com/technology/over-29-lakh-phone-calls-handled-by-tele-manas-cells-savitri-thakur-2/
    // (government answers in parliament, 2025); public lists
    crisisLine: phoneHelpline('Tele MANAS', '14416', '24 hours'),
    // Source: https://cybercrime.gov.in/Accept.aspx (the portal itself: reports on women and
    // children, also anonymous)
    threat: linkHelpline('National Cyber Crime Reporting Portal', 'https://cybercrime.gov.in'),
    // Source: https://cybercrime.gov.in/Accept.aspx (the portal itself: reports on women and
    // children, also anonymous)
    grooming: linkHelpline('National Cyber Crime Reporting Portal', 'https://cybercrime.gov.in'),
    // Source:
    // https://vikaspedia.in/education/childrens-corner/child-rights/child-protection-1/pocso-e-button-for-children
    // (POCSO e-Box, also cyber crimes against children); public lists
    bullying: linkHelpline(
      'National Commission for Protection of Child Rights (NCPCR)',
      'https://ncpcr.gov.in',
    ),
    // Run by NCMEC (US), open worldwide, offered in Hindi, Bengali, Malayalam, Marathi, Tamil, Urdu
    // and English; for images taken before the age of 18.
    // Source: https://talkheart2heart.org/resources/take-it-down/ (quotes the service, 2023-03);
    // https://www.medianama.com/2024/02/223-take-it-down-indian-languages-support/ (2024-02)
    takeItDown: linkHelpline('Take It Down', 'https://takeitdown.ncmec.org'),
  },
};
