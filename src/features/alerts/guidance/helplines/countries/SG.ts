import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** Singapore */
export const SG: CountryHelplines = {
  parents: {
    // Source: healthhub.sg/programmes/mindsg/caring-for-others/...; public lists (2026)
    mentalHealth: linkHelpline('HealthHub MindSG', 'https://www.healthhub.sg/programmes/mindsg'),
    // Source: MOH speech on Parent Hub (shicheng.news/v/AWB8J); public lists (2026)
    healthWellbeing: linkHelpline(
      'HealthHub Parent Hub',
      'https://www.healthhub.sg/programmes/parent-hub',
    ),
    // Source: childrensociety.org.sg/responding-to-cyberbullying-effectively (official; Bully-Free
    // team)
    bullying: linkHelpline("Singapore Children's Society", 'https://www.childrensociety.org.sg'),
    // 24 hours. Replaced the old 1800 221 4444, which older pages still show.
    // Source: CNA help box (podcast.app/deep-dive-p925525, 2025); public lists (2026-09-24)
    crisisLine: phoneHelpline('Samaritans of Singapore (SOS)', '1767', '24 hours'),
    // Ambulance and fire, chosen because this entry is shown for depression, self-harm and suicide.
    // Police: 999.
    // Source: scdf.gov.sg/home/about-us/information-on-ems/scdf-emergency-medical-services
    // (official)
    emergencyNumber: '995',
    // New government agency, open since 2026-06-29.
    // Source: opening reported in sgbuzz.com post 64507 (2026-06-28); public lists (2026-09-24)
    digitalSafety: linkHelpline('Online Safety Commission', 'https://www.osc.gov.sg'),
  },
  kids: {
    // 24 hours, all ages incl. children and teenagers. Tinkle Friend (1800 2744 788) is
    // child-specific but only for ages up to 13 and weekdays 14:30-17:00.
    // Source:
    // moh.gov.sg/newsroom/national-mindline-1771-to-provide--round-the-clock-support-for-mental-health
    // (official, 2025-06-18)
    youthSupport: phoneHelpline('national mindline 1771', '1771', '24 hours'),
    // 24 hours.
    // Source: as parents/crisisLine
    crisisLine: phoneHelpline('Samaritans of Singapore (SOS)', '1767', '24 hours'),
    // Harassment, stalking, doxxing, image abuse; parents or guardians can file for under-18s
    // (public list, 2026-10). Immediate danger: 999.
    // Source: as parents/digitalSafety
    threat: linkHelpline('Online Safety Commission', 'https://www.osc.gov.sg'),
    // General police information channel; no grooming-only national service was found. Immediate
    // danger: 999.
    // Source: only public lists (2026-10)
    grooming: linkHelpline(
      'Singapore Police Force (I-Witness)',
      'https://www.police.gov.sg/I-Witness',
    ),
    // Help line and chat for primary-school children (13 and below); no teenage equivalent at this
    // address.
    // Source: childrensociety.org.sg/breaking-barriers-for-children-to-seek-help (official, 2023);
    // public lists (2026-09-24)
    bullying: linkHelpline('Tinkle Friend', 'https://www.tinklefriend.sg'),
    // Worldwide, anonymous, for images taken under 18. Removal orders: osc.gov.sg.
    // Source: only public lists (2026-09-24)
    takeItDown: linkHelpline('Take It Down', 'https://takeitdown.ncmec.org'),
  },
};
