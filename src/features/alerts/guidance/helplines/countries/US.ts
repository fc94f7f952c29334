import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** United States */
export const US: CountryHelplines = {
  parents: {
    // Source: official pages childmind.org/education/childrens-mental-health-report and /about-us
    mentalHealth: linkHelpline('Child Mind Institute', 'https://childmind.org'),
    // Source: official page healthychildren.org/english/healthy-living; run by the American Academy
    // of Pediatrics
    healthWellbeing: linkHelpline('HealthyChildren.org', 'https://www.healthychildren.org'),
    // Source: official page www.stopbullying.gov/cyberbullying/how-to-report (modified 2024-12-11)
    bullying: linkHelpline('StopBullying.gov', 'https://www.stopbullying.gov'),
    // Replaced 1-800-273-8255 as the published number in July 2022. 24/7, call or text.
    // Source:
    // health.wyo.gov/publichealth/prevention/wivpp/suicide-prevention/988-suicide-crisis-lifeline;
    // thenationalcouncil.org 988 key messages (2022-07-13); Wikipedia's lists of crisis lines and
    // emergency numbers (2026-10)
    crisisLine: phoneHelpline('988 Suicide & Crisis Lifeline', '988', '24 hours'),
    // Source: health.wyo.gov 988 page; Wikipedia's lists of crisis lines and emergency numbers
    // (2026-10)
    emergencyNumber: '911',
    // Advice hub. Direct reports of grooming go to report.cybertip.org (the children's "grooming"
    // entry).
    // Source: official page missingkids.org/onlinesafety (2017); public lists (2026-11-26)
    digitalSafety: linkHelpline('NetSmartz (NCMEC)', 'https://www.missingkids.org/netsmartz'),
  },
  kids: {
    // 24/7, for children, teens and parents.
    // Source: official
    // www.boystown.org/media-room/news-releases/boys-town-highlights-the-need-for-youth-suicide-prevention
    // (2025-09-01)
    youthSupport: phoneHelpline('Boys Town National Hotline', '1-800-448-3000', '24 hours'),
    // Source: as the parents' crisisLine
    crisisLine: phoneHelpline('988 Suicide & Crisis Lifeline', '988', '24 hours'),
    // No fbi.gov page seen states the address; several independent sources do. Immediate danger:
    // 911.
    // Source: thecemir.substack.com on the FBI's National Threat Operations Center (FY 2024
    // figures); public lists
    threat: linkHelpline('FBI Tips', 'https://tips.fbi.gov'),
    // Source: official page report.cybertip.org/faqs; nsteens.org/WhatToReport (NCMEC)
    grooming: linkHelpline('NCMEC CyberTipline', 'https://report.cybertip.org'),
    // Source: as the parents' bullying
    bullying: linkHelpline('StopBullying.gov', 'https://www.stopbullying.gov'),
    // Usable by under-18s anywhere in the world.
    // Source: official page takeitdown.ncmec.org/faq/
    takeItDown: linkHelpline('Take It Down (NCMEC)', 'https://takeitdown.ncmec.org'),
  },
};
