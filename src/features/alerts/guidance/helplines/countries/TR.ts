import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** Türkiye */
export const TR: CountryHelplines = {
  parents: {
    // General home page; no dedicated national site on children's mental health could be confirmed.
    // Source:
    // https://www.unicef.org/turkey/en/stories/helping-children-psycho-social-support-needs-amid-covid-19-confinement-turkey
    // (2020); public lists (2026)
    mentalHealth: linkHelpline('UNICEF Türkiye', 'https://www.unicef.org/turkiye'),
    // Source: only public lists
    healthWellbeing: linkHelpline('Halk Sağlığı Genel Müdürlüğü', 'https://hsgm.saglik.gov.tr'),
    // Source: https://www.internetyardim.org.tr/internette-yasadisi-icerikler (the site itself);
    // https://www.haberler.com/politika/rtuk-baskan-yardimcisi-guler-genclerimizin-yuzde-19621712-haberi/
    // (2026-03-03: advises on cyberbullying)
    bullying: linkHelpline('İnternet Yardım Merkezi', 'https://www.internetyardim.org.tr'),
    // Türkiye has no national suicide line; 112 is the advised route. NEVER use 182, which many
    // lists give: it is the hospital appointment line. 183 is a social support and violence line,
    // not a mental health crisis line.
    // Source: https://sinopism.saglik.gov.tr/TR-226526/acil-durumda-sadece-112.html (Ministry of
    // Health, 2021-11-10);
    // https://www.trthaber.com/haber/gundem/tum-acil-cagrilar-112de-toplandi-615890.html
    // (2021-10-11); public lists (2026-09)
    crisisLine: phoneHelpline('112 Acil Çağrı Merkezi', '112'),
    // Source: https://sinopism.saglik.gov.tr/TR-226526/acil-durumda-sadece-112.html (Ministry of
    // Health, 2021-11-10);
    // https://www.trthaber.com/haber/gundem/tum-acil-cagrilar-112de-toplandi-615890.html
    // (2021-10-11); public lists (2026-10)
    emergencyNumber: '112',
    // Source:
    // https://www.guvenliweb.org.tr/blog-detay/dunyada-ve-turkiyede-guvenli-internet-merkezleri
    // (the site itself); public lists (2026-10)
    digitalSafety: linkHelpline('Güvenli Web', 'https://www.guvenliweb.org.tr'),
  },
  kids: {
    // 24 hours, free, run by the family ministry; for abuse, neglect and violence, not a
    // counselling line. No dedicated national children's line found.
    // Source: https://kureansiklopedi.com/tr/detay/alo-183-sosyal-destek-hatti-269d6; public lists
    youthSupport: phoneHelpline('ALO 183 Sosyal Destek Hattı', '183', '24 hours'),
    // Türkiye has no national suicide line; 112 is the advised route. NEVER use 182, which many
    // lists give: it is the hospital appointment line. 183 is a social support and violence line,
    // not a mental health crisis line.
    // Source: https://sinopism.saglik.gov.tr/TR-226526/acil-durumda-sadece-112.html (Ministry of
    // Health, 2021-11-10);
    // https://www.trthaber.com/haber/gundem/tum-acil-cagrilar-112de-toplandi-615890.html
    // (2021-10-11); public lists (2026-09)
    crisisLine: phoneHelpline('112 Acil Çağrı Merkezi', '112'),
    // Source: https://www.internetyardim.org.tr/internette-yasadisi-icerikler;
    // https://www.haberler.com/politika/rtuk-baskan-yardimcisi-guler-genclerimizin-yuzde-19621712-haberi/
    // (2026-03-03, still in service)
    threat: linkHelpline('İnternet Bilgi İhbar Merkezi', 'https://www.ihbarweb.org.tr'),
    // Takes reports of child sexual abuse online. The family ministry opened 'Çocuklar Güvende' for
    // children in 2025-12; its address could not be confirmed.
    // Source: https://www.internetyardim.org.tr/internette-yasadisi-icerikler;
    // https://www.haberler.com/politika/rtuk-baskan-yardimcisi-guler-genclerimizin-yuzde-19621712-haberi/
    // (2026-03-03, still in service)
    grooming: linkHelpline('İnternet Bilgi İhbar Merkezi', 'https://www.ihbarweb.org.tr'),
    // Source: https://www.internetyardim.org.tr/internette-yasadisi-icerikler (the site itself);
    // https://www.haberler.com/politika/rtuk-baskan-yardimcisi-guler-genclerimizin-yuzde-19621712-haberi/
    // (2026-03-03: advises on cyberbullying)
    bullying: linkHelpline('İnternet Yardım Merkezi', 'https://www.internetyardim.org.tr'),
    // Run by NCMEC (US), open worldwide, offered in Turkish; for images taken before the age of 18.
    // Source: https://talkheart2heart.org/resources/take-it-down/ (quotes the service, 2023-03);
    // https://www.medianama.com/2024/02/223-take-it-down-indian-languages-support/ (2024-02)
    takeItDown: linkHelpline('Take It Down', 'https://takeitdown.ncmec.org'),
  },
};
