import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** Brazil */
export const BR: CountryHelplines = {
  parents: {
    // All ages; explains the public services.
    // Source: only public lists (2026-09-27)
    mentalHealth: linkHelpline(
      'Saúde Mental – Ministério da Saúde',
      'https://www.gov.br/saude/pt-br/assuntos/saude-de-a-a-z/s/saude-mental',
    ),
    // Source: only public lists (2026-10-04)
    healthWellbeing: linkHelpline(
      'Pediatria para Famílias – Sociedade Brasileira de Pediatria',
      'https://www.sbp.com.br/pediatria-para-familias/',
    ),
    // Anonymous guidance by chat or e-mail, incl. cyberbullying.
    // Source: only public lists (2026)
    bullying: linkHelpline('Canal de Ajuda – SaferNet Brasil', 'https://www.canaldeajuda.org.br'),
    // Free, 24 hours. Replaced 141.
    // Source: claudia.abril.com.br/noticias/suicidio-cvv-ligacao-gratuita (2018-07, agreement with
    // the Ministry of Health); public lists (2026)
    crisisLine: phoneHelpline('CVV – Centro de Valorização da Vida', '188', '24 hours'),
    // SAMU ambulance, also for suicide attempts. Police: 190; fire and rescue: 193.
    // Source: zug.net.br/saude/samu-192-saiba-quando-acionar-o-servico-de-urgencia;
    // dev.agenciabrasilia.df.gov.br/?p=164808 (government of the Federal District)
    emergencyNumber: '192',
    // National hotline, INHOPE member.
    // Source: only public lists
    digitalSafety: linkHelpline(
      'SaferNet Brasil – Denuncie',
      'https://new.safernet.org.br/denuncie',
    ),
  },
  kids: {
    // All ages; no 24-hour counselling phone line for children alone was found. Disque 100 (number
    // 100) takes reports of child-rights violations, free, 24 h; UNICEF Pode Falar (13-24) is chat
    // only.
    // Source: as parents/crisisLine
    youthSupport: phoneHelpline('CVV – Centro de Valorização da Vida', '188', '24 hours'),
    // Free, 24 hours.
    // Source: as parents/crisisLine
    crisisLine: phoneHelpline('CVV – Centro de Valorização da Vida', '188', '24 hours'),
    // Immediate danger: 190.
    // Source: as parents/digitalSafety
    threat: linkHelpline('SaferNet Brasil – Denuncie', 'https://new.safernet.org.br/denuncie'),
    // Source: helpline.org.br (the same service); as parents/bullying
    grooming: linkHelpline('Canal de Ajuda – SaferNet Brasil', 'https://www.canaldeajuda.org.br'),
    // Source: as parents/bullying
    bullying: linkHelpline('Canal de Ajuda – SaferNet Brasil', 'https://www.canaldeajuda.org.br'),
    // Worldwide, anonymous, for images taken under 18.
    // Source: only public lists (2026-09-24)
    takeItDown: linkHelpline('Take It Down', 'https://takeitdown.ncmec.org'),
  },
};
