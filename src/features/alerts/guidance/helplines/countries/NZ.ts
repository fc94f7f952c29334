import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** New Zealand */
export const NZ: CountryHelplines = {
  parents: {
    // All ages. Closer to children but a deep link: https://healthify.nz/mental-health-for-kids
    // Source: official pages mentalhealth.org.nz; public lists (2026-11-25)
    mentalHealth: linkHelpline(
      'Mental Health Foundation of New Zealand',
      'https://mentalhealth.org.nz',
    ),
    // Source: only public lists
    healthWellbeing: linkHelpline('KidsHealth', 'https://www.kidshealth.org.nz'),
    // Newest content seen is of 2022; check that the site is still kept up.
    // Source: official bullyingfree.nz/about-bullying-free-nz and /parents-and-whanau (Ministry of
    // Education); police.govt.nz Kia Kaha page
    bullying: linkHelpline('Bullying-Free NZ', 'https://bullyingfree.nz'),
    // Government-funded, free, 24/7, call or text. Chosen over Lifeline 0800 543 354 and the
    // Suicide Crisis Helpline 0508 828 865: Lifeline runs both and closed them from midnight to 7am
    // in November 2025 (Newstalk ZB, 2025-11-07), though many lists still say 24/7.
    // Source: official
    // www.health.govt.nz/news-media/news-items/phone-counselling-service-busy-following-christchurch-tragedy
    // (2019); Wikipedia's lists of crisis lines and emergency numbers (2026-10); public lists
    // (2026-11-25)
    crisisLine: phoneHelpline('1737 Need to talk?', '1737', '24 hours'),
    // Source: official report.netsafe.org.nz report form; keepitrealonline.govt.nz; Wikipedia's
    // lists of crisis lines and emergency numbers (2026-10)
    emergencyNumber: '111',
    // Source: official pages netsafe.org.nz/bullying-abuse-support/
    digitalSafety: linkHelpline('Netsafe', 'https://netsafe.org.nz'),
  },
  kids: {
    // Free, ages 12 to 24; full 24/7 service since late 2023, last confirmed May 2025. Customarily
    // written 0800 376 633.
    // Source: youthaffairs.govt.nz (2012-01-17, 0800 37 66 33); livenews.co.nz and RNZ on 24/7
    // service (2023-11); public lists
    youthSupport: phoneHelpline('Youthline', '0800376633', '24 hours'),
    // Source: as the parents' crisisLine
    crisisLine: phoneHelpline('1737 Need to talk?', '1737', '24 hours'),
    // Source: official report.netsafe.org.nz form and netsafe.org.nz pages; public lists (2026-10)
    threat: linkHelpline('Netsafe', 'https://netsafe.org.nz/report'),
    // Immediate danger: 111. Child abuse material can also go to the Department of Internal
    // Affairs, dia.govt.nz.
    // Source: official www.keepitrealonline.govt.nz youth report page (sends grooming reports to
    // Netsafe); address as for threat
    grooming: linkHelpline('Netsafe', 'https://netsafe.org.nz/report'),
    // Online bullying only; for bullying at school see bullyingfree.nz.
    // Source: official pages netsafe.org.nz/bullying-abuse-support/
    bullying: linkHelpline('Netsafe', 'https://netsafe.org.nz'),
    // takeitdown.ncmec.org also works for under-18s in New Zealand.
    // Source: official netsafe.org.nz/bullying-abuse-support/ (shared intimate images); address as
    // for threat
    takeItDown: linkHelpline('Netsafe', 'https://netsafe.org.nz/report'),
  },
};
