import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** Canada */
export const CA: CountryHelplines = {
  parents: {
    // Covers mental health among other topics. Alternative: Canadian Mental Health Association,
    // https://cmha.ca (all ages).
    // Source: official home page www.aboutkidshealth.ca (2022 or later); sickkidsfoundation.com on
    // its mental health section (2016)
    mentalHealth: linkHelpline('AboutKidsHealth (SickKids)', 'https://www.aboutkidshealth.ca'),
    // Source: rourkebabyrecord.ca names it as the Society's parents' site; public lists
    healthWellbeing: linkHelpline(
      'Caring for Kids (Canadian Paediatric Society)',
      'https://caringforkids.cps.ca',
    ),
    // Source: official pages www.prevnet.ca; smho-smso.ca recommends it to parents
    bullying: linkHelpline('PREVNet', 'https://www.prevnet.ca'),
    // Live since 2023-11-30; replaced Talk Suicide Canada 1-833-456-4566. 24/7, call or text,
    // English and French.
    // Source: newswire.ca Government of Canada releases (2023-07-24, 2023-11-17);
    // cmhasaskatoon.ca/9-8-8 (2023-12-05); Wikipedia's lists of crisis lines and emergency numbers
    // (2026-10)
    crisisLine: phoneHelpline('9-8-8: Suicide Crisis Helpline', '988', '24 hours'),
    // Source: official www.protectkidsonline.ca/app/en/report_concerning_behaviour; Wikipedia's
    // lists of crisis lines and emergency numbers (2026-10)
    emergencyNumber: '911',
    // By the Canadian Centre for Child Protection; leads on to Cybertip.ca and NeedHelpNow.ca.
    // Source: official page www.protectkidsonline.ca/app/en/report_concerning_behaviour
    digitalSafety: linkHelpline('ProtectKidsOnline.ca', 'https://www.protectkidsonline.ca'),
  },
  kids: {
    // 24/7, English and French.
    // Source: official www.publicsafety.gc.ca/cnt/ntnl-scrt/cbr-scrt/cbrbllng (Public Safety
    // Canada, 2022 or later); kidshelpphone.ca
    youthSupport: phoneHelpline('Kids Help Phone', '1-800-668-6868', '24 hours'),
    // Source: as the parents' crisisLine
    crisisLine: phoneHelpline('9-8-8: Suicide Crisis Helpline', '988', '24 hours'),
    // Takes online sexual exploitation of children only. No national web service for threats of
    // violence was found; those go to the police (911).
    // Source: official pages www.cybertip.ca/app/en/; protectkidsonline.ca
    threat: linkHelpline('Cybertip.ca', 'https://www.cybertip.ca'),
    // Source: official pages www.cybertip.ca/app/en/; protectkidsonline.ca (names grooming reports)
    grooming: linkHelpline('Cybertip.ca', 'https://www.cybertip.ca'),
    // Source: official kidshelpphone.ca/get-involved/about-us/who-is-kids-help-phone;
    // publicsafety.gc.ca cyberbullying page sends youth there
    bullying: linkHelpline('Kids Help Phone', 'https://kidshelpphone.ca'),
    // Source: official protectkidsonline.ca and cybertip.ca pages name the site; public lists
    takeItDown: linkHelpline('NeedHelpNow.ca', 'https://needhelpnow.ca'),
  },
};
