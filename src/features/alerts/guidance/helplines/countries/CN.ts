import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** China */
export const CN: CountryHelplines = {
  parents: {
    // General national centre, not children only.
    // Source: only public lists
    mentalHealth: linkHelpline('国家心理健康和精神卫生防治中心', 'https://ncmhc.org.cn'),
    // General national health authority; no stable national site on child health alone was found.
    // Source: only public lists
    healthWellbeing: linkHelpline('国家卫生健康委员会', 'https://www.nhc.gov.cn'),
    // For parents and teachers; covers school bullying and cyberbullying among other violence. No
    // national anti-bullying site was found.
    // Source: unicef.cn/positive-discipline
    bullying: linkHelpline(
      '联合国儿童基金会（积极养育）',
      'https://www.unicef.cn/positive-discipline',
    ),
    // Replaces the many local numbers. Rule is at least 18 hours a day, so not 24 h in every city;
    // at night 120 or 110.
    // Source: National Health Commission via gs.people.com.cn (2024-12-27); China News Service
    // 2025-12-26 (running everywhere since 2025-05-01)
    crisisLine: phoneHelpline('全国统一心理援助热线', '12356'),
    // Ambulance. Police (also for suicide threats): 110. There is no single number.
    // Source:
    // wjw.beijing.gov.cn/Japan/HealthServices/HealthIndication/202212/t20221230_2887831.html
    // (Beijing Health Commission, 2022-12)
    emergencyNumber: '120',
    // Source: qpmyi.cn/sites/182.html; public lists
    digitalSafety: linkHelpline('中央网信办违法和不良信息举报中心', 'https://www.12377.cn'),
  },
  kids: {
    // National youth line of the Youth League, run by province: hours differ (24 h e.g. in
    // Guangdong).
    // Source: tellerreport.com 2021-05-12 (China News); gx.chinanews.com 2023-04-26; China Youth
    // Daily report 2025-07-30
    youthSupport: phoneHelpline('12355青少年服务台', '12355'),
    // At least 18 hours a day; at night 120 or 110.
    // Source: as parents/crisisLine
    crisisLine: phoneHelpline('全国统一心理援助热线', '12356'),
    // Immediate danger: 110.
    // Source: only public lists
    threat: linkHelpline('公安部网络违法犯罪举报网站', 'https://cyberpolice.mps.gov.cn'),
    // General cyber police; no grooming-only national service was found. Immediate danger: 110.
    // Source: as kids/threat
    grooming: linkHelpline('公安部网络违法犯罪举报网站', 'https://cyberpolice.mps.gov.cn'),
    // Takes reports of online abuse; school bullying: call 12355.
    // Source: as parents/digitalSafety
    bullying: linkHelpline('中央网信办违法和不良信息举报中心', 'https://www.12377.cn'),
    // Takes reports of sexual content and privacy violations and has them removed. Take It Down
    // (NCMEC) covers hardly any platform used in China.
    // Source: as parents/digitalSafety
    takeItDown: linkHelpline('中央网信办违法和不良信息举报中心', 'https://www.12377.cn'),
  },
};
