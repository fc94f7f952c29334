import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** United Arab Emirates */
export const AE: CountryHelplines = {
  parents: {
    // General home page; mental health is one of its sections.
    // Source: https://www.emaratalyoum.com/local-section/other/2025-10-21-1.1981530 (its mental
    // health service also advises parents); public lists (2026)
    mentalHealth: linkHelpline('Emirates Health Services', 'https://www.ehs.gov.ae'),
    // General home page.
    // Source: only public lists (2026-09)
    healthWellbeing: linkHelpline('Ministry of Health and Prevention', 'https://mohap.gov.ae'),
    // Source: https://scmc.gov.ae/en/news/29 (its bullying prevention programme, 2017); campaign
    // renewed:
    // https://www.lokmattimes.com/international/supreme-council-for-motherhood-and-childhood-launches-anti-bullying-awareness-video/
    // (2024-08-26)
    bullying: linkHelpline('Supreme Council for Motherhood and Childhood', 'https://scmc.gov.ae'),
    // 24 hours, Arabic and English, also serves children and families. Run by Abu Dhabi; not
    // confirmed that callers from other emirates are served. The national line 800 4673 (800-HOPE)
    // was not chosen: only 08:00-20:00 and no current official page found.
    // Source:
    // https://www.zawya.com/ar/%D8%A7%D9%84%D8%A8%D9%8A%D8%A7%D9%86%D8%A7%D8%AA-%D8%A7%D9%84%D8%B5%D8%AD%D9%81%D9%8A%D8%A9/%D8%A8%D9%8A%D8%A7%D9%86%D8%A7%D8%AA-%D8%AD%D9%83%D9%88%D9%85%D9%8A%D8%A9/800-sakina-bnz48g8m
    // (2026-03-02) and https://www.emaratalyoum.com/local-section/health/2026-03-03-1.2021372:
    // Department of Health Abu Dhabi activates 800-SAKINA, 24 hours; public lists (2026-09-29)
    crisisLine: phoneHelpline('800-SAKINA', '800725462', '24 hours'),
    // 999 is police and general emergencies; ambulance directly: 998.
    // Source:
    // https://pledgetimes.com/the-ministry-of-interior-allows-children-to-report-cases-of-abuse-against-them/
    // (Ministry of Interior, 2023-05); public lists (2026-09)
    emergencyNumber: '999',
    // Deep link on purpose: the one national page with the channels of all emirates. The short
    // https://www.ecrime.ae is Dubai Police only.
    // Source: only public lists (2026-11-09)
    digitalSafety: linkHelpline(
      'Report cybercrimes online (u.ae)',
      'https://u.ae/en/information-and-services/justice-safety-and-the-law/cyber-safety-and-digital-security/report-cybercrimes-online',
    ),
  },
  kids: {
    // 24 hours, free. Police-run child protection line, not a counselling line.
    // Source: https://moi-cpc.ae/en/faq.aspx;
    // https://www.adpolice.gov.ae/en/Media-Center/News/2021/06/17/The-Hotline--a-Safety-Net-to-Protect-Children;
    // public lists (2026-09-29)
    youthSupport: phoneHelpline('MOI Child Protection Centre', '116111', '24 hours'),
    // 24 hours, Arabic and English, also serves children and families. Run by Abu Dhabi; not
    // confirmed that callers from other emirates are served. The national line 800 4673 (800-HOPE)
    // was not chosen: only 08:00-20:00 and no current official page found.
    // Source:
    // https://www.zawya.com/ar/%D8%A7%D9%84%D8%A8%D9%8A%D8%A7%D9%86%D8%A7%D8%AA-%D8%A7%D9%84%D8%B5%D8%AD%D9%81%D9%8A%D8%A9/%D8%A8%D9%8A%D8%A7%D9%86%D8%A7%D8%AA-%D8%AD%D9%83%D9%88%D9%85%D9%8A%D8%A9/800-sakina-bnz48g8m
    // (2026-03-02) and https://www.emaratalyoum.com/local-section/health/2026-03-03-1.2021372:
    // Department of Health Abu Dhabi activates 800-SAKINA, 24 hours; public lists (2026-09-29)
    crisisLine: phoneHelpline('800-SAKINA', '800725462', '24 hours'),
    // Deep link on purpose: the one national page with the channels of all emirates. The short
    // https://www.ecrime.ae is Dubai Police only.
    // Source: only public lists (2026-11-09)
    threat: linkHelpline(
      'Report cybercrimes online (u.ae)',
      'https://u.ae/en/information-and-services/justice-safety-and-the-law/cyber-safety-and-digital-security/report-cybercrimes-online',
    ),
    // The older address moi-cpc.gov.ae redirects here.
    // Source: https://moi-cpc.ae/en/faq.aspx;
    // https://www.adpolice.gov.ae/en/Media-Center/News/2021/06/17/The-Hotline--a-Safety-Net-to-Protect-Children;
    // public lists (2026-09-29)
    grooming: linkHelpline('MOI Child Protection Centre', 'https://moi-cpc.ae'),
    // Source: https://moi-cpc.ae/en/faq.aspx;
    // https://www.adpolice.gov.ae/en/Media-Center/News/2021/06/17/The-Hotline--a-Safety-Net-to-Protect-Children;
    // public lists (2026-09-29)
    bullying: linkHelpline('MOI Child Protection Centre', 'https://moi-cpc.ae'),
    // Run by NCMEC (US), open worldwide, offered in Arabic and English; for images taken before the
    // age of 18.
    // Source: https://talkheart2heart.org/resources/take-it-down/ (quotes the service, 2023-03);
    // https://www.medianama.com/2024/02/223-take-it-down-indian-languages-support/ (2024-02)
    takeItDown: linkHelpline('Take It Down', 'https://takeitdown.ncmec.org'),
  },
};
