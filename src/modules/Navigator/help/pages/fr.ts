import type { Pages } from './en';

export const fr: Pages = {
  draft: "Brouillon. L'exploitant de Brelvio remplacera ce texte par la version définitive.",
  userGuide: [
    {
      title: 'Noter votre douleur',
      text: "Sur l'écran d'accueil, réglez l'intensité de la douleur et ouvrez un nouveau relevé. L'intensité suffit. Si vous en avez la force, ajoutez où vous avez mal, ce que vous ressentez et ce qui vous a soulagé. Puis enregistrez.",
    },
    {
      title: 'Revenir sur la journée',
      text: 'Le bilan du jour résume toute la journée, les bonnes aussi : elles montrent ce qui vous fait du bien.',
    },
    {
      title: 'Retrouver vos notes',
      text: 'Vos relevés se trouvent sous « Résultats ». Touchez-en un pour le lire en entier. Ses trois points permettent de le corriger, de le copier ou de le supprimer. La période choisie décide des jours affichés.',
    },
    {
      title: 'Vos propres mots',
      text: 'Dans chaque liste, vous pouvez ajouter vos propres valeurs, masquer celles qui ne vous servent pas et placer en haut les plus fréquentes.',
    },
    {
      title: 'Posez-nous vos questions',
      text: "Quelque chose ne marche pas ou n'est pas clair ? Écrivez-nous : dans le menu, « Nous contacter ».",
    },
  ],
  faq: [
    {
      title: 'Me faut-il un compte ou une connexion à Internet ?',
      text: "Non. Vous pouvez tenir tout votre journal sans l'un ni l'autre.",
    },
    {
      title: 'Où sont mes relevés ?',
      text: "Sur cet appareil. Tant que vous n'avez pas ouvert de session, il n'en existe aucune copie : si vous supprimez l'application ou perdez l'appareil, ils sont perdus.",
    },
    {
      title: "J'ai oublié de noter une douleur. Puis-je l'ajouter plus tard ?",
      text: "Oui. Ouvrez un nouveau relevé et changez l'heure pour celle du début de la douleur.",
    },
    {
      title: "J'ai fait une erreur. Puis-je la corriger ?",
      text: 'Oui. Sous « Résultats », touchez les trois points du relevé, puis « Modifier ».',
    },
    {
      title: "Quelqu'un lit-il ce que j'écris ?",
      text: "Non. Montrez vous-même vos relevés à votre médecin et, en cas d'urgence, appelez les secours.",
    },
  ],
  eula: [
    {
      title: 'Utiliser Brelvio',
      text: 'Vous pouvez utiliser Brelvio sur vos propres appareils, pour votre propre journal. Vous ne pouvez ni le vendre ni le faire passer pour votre œuvre.',
    },
    {
      title: "Ce n'est pas un dispositif médical",
      text: 'Brelvio vous aide à vous souvenir de votre douleur et à la décrire. Il ne pose aucun diagnostic et ne remplace aucun traitement. Parlez à votre médecin avant de modifier vos médicaments.',
    },
    {
      title: "En cas d'urgence",
      text: "Appelez aussitôt le numéro d'urgence de votre pays. Personne ne surveille ce que vous écrivez ici, et Brelvio n'appelle pas les secours.",
    },
    {
      title: 'Vos relevés',
      text: "Ils vous appartiennent. Protégez votre appareil par un verrouillage d'écran et n'oubliez pas qu'un appareil perdu peut signifier un journal perdu.",
    },
    {
      title: 'Responsabilité',
      text: "Nous réalisons Brelvio avec soin, mais nous ne pouvons pas promettre qu'il ne tombe jamais en panne. Notre responsabilité est celle que prévoit la loi de votre pays.",
    },
    {
      title: 'Modifications',
      text: "Si ce contrat change, l'application vous demande d'accepter la nouvelle version.",
    },
  ],
  privacyPolicy: [
    {
      title: 'Ce qui est conservé',
      text: 'Vos relevés de douleur, bilans, médicaments, problèmes de santé et vos propres listes. Ils sont conservés sur cet appareil.',
    },
    {
      title: 'Ce qui est envoyé',
      text: "Tant que vous n'avez pas ouvert de session, rien de votre journal ne quitte cet appareil. Si vous vous connectez à un compte, votre journal est aussi conservé sur le serveur de l'exploitant, pour que vous puissiez le récupérer.",
    },
    {
      title: "Rapports d'utilisation et de plantage",
      text: "Des rapports anonymes sur l'utilisation et les plantages nous aident à trouver les erreurs. Ils ne contiennent jamais ce que vous écrivez. Vous décidez dans les paramètres s'ils sont envoyés.",
    },
    {
      title: 'Quand vous nous écrivez',
      text: "L'e-mail indique votre appareil et la version de l'application. Vous voyez tout le texte avant de l'envoyer.",
    },
    {
      title: 'Suppression',
      text: "Vous pouvez supprimer chaque relevé. Si vous supprimez l'application, tout ce qu'elle a enregistré sur cet appareil disparaît.",
    },
  ],
};
