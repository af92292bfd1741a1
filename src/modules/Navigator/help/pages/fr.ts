/*
 * Supplies the French wording of the same help and legal pages, again as a function from labels to
 * a fresh object. The labels are inserted while the object is built, so a reworded button shows up
 * in the sentences that quote it without an edit here, whereas the surrounding prose is fixed
 * text. The shape comes from the English text through a type-only import, so a structural change
 * there shows up here as a compile error. A change of meaning does not: when an English sentence
 * is altered but the section count stays the same, this translation has to be updated by hand.
 */
import type { Pages } from './en';

/**
 * Sections match the English ones by position: `faq` index 8 is about logging out, and
 * `privacyPolicy` index 5 takes its title from `label.guide`. Keep the curly apostrophe ’ in the
 * text, because a straight one, as in "l'appareil", would end a single-quoted string early. Quoted
 * labels have a space inside « and », unlike the Spanish ones. In the first `faq` answer
 * `label.guide` stands in a list without quotes or article, so the label must read well there as a
 * bare name. Facts such as "Android 9" are repeated in several sections and languages, so change
 * them together.
 */
export const fr: Pages = (label) => ({
  draft: 'Brouillon. L’exploitant de Brelvio remplacera ce texte par la version définitive.',
  userGuide: [
    {
      title: 'Noter votre douleur',
      text: `Sur l’écran d’accueil, réglez l’intensité de la douleur et touchez « ${label.addRecord} ». L’intensité suffit. Si vous en avez la force, ajoutez où vous avez mal, ce que vous ressentez et ce qui vous a soulagé. Puis enregistrez.`,
    },
    {
      title: 'Revenir sur la journée',
      text: `Dès que vous avez noté votre douleur, l’écran d’accueil propose aussi « ${label.addReflection} », pour résumer toute la journée. Notez aussi les bonnes journées : elles montrent ce qui vous fait du bien.`,
    },
    {
      title: 'Vos propres mots',
      text: 'Dans chaque liste, vous pouvez ajouter vos propres éléments, masquer ceux qui ne vous servent pas et placer en haut les plus fréquents.',
    },
    {
      title: 'Médicaments et maladies',
      text: `La photo en haut de l’écran d’accueil ouvre « ${label.profile} », avec les deux listes. Ouvrez-en une, touchez « ${label.addNew} » et cherchez le nom. La recherche nécessite une connexion Internet. Dans un relevé, vous pourrez ensuite noter ce que vous avez pris et si cela a aidé.`,
    },
    {
      title: 'Retrouver vos relevés',
      text: `Vos relevés se trouvent sous « ${label.results} », « ${label.records} ». Touchez-en un pour le lire en entier. Ses trois points permettent de le corriger, de le copier ou de le supprimer. La période décide des jours affichés, et le filtre, en haut à droite, des relevés.`,
    },
    {
      title: 'Voir ce qui vous aide',
      text: `Sous « ${label.results} », « ${label.insights} » résume la période, « ${label.charts} » montre ce qui revient le plus souvent, « ${label.calendar} » et « ${label.timeline} » montrent vos bons et vos mauvais jours. Le filtre s’applique ici aussi.`,
    },
    {
      title: 'Recevoir des rappels',
      text: `Sous « ${label.menu} », « ${label.settings} », « ${label.reminders} », choisissez quand Brelvio vous interroge sur votre douleur. Touchez le rappel pour la noter aussitôt. La langue et le thème sombre sont aussi dans les paramètres.`,
    },
    {
      title: 'Mettre votre journal à l’abri',
      text: `Avec un compte, votre journal est aussi conservé sur le serveur et reste le même sur tous vos appareils. Choisissez « ${label.menu} », « ${label.logIn} », « ${label.register} », ouvrez le lien reçu par e-mail et connectez-vous. Ce que vous avez déjà écrit vous suit. Brelvio synchronise tout seul ; « ${label.sync} », au-dessus de vos derniers relevés sur l’écran d’accueil, le fait tout de suite.`,
    },
    {
      title: 'Un rapport pour votre médecin',
      text: `Avec un compte, « ${label.reports} » crée un PDF avec les jours et les sections de votre choix. Un e-mail vous prévient quand il est prêt.`,
    },
    {
      title: 'Comprendre la douleur',
      text: `Si votre compte y donne droit, « ${label.guide} » propose des articles et des programmes. Une connexion Internet est nécessaire.`,
    },
    {
      title: 'Les questionnaires de votre clinique',
      text: `Si votre compte est rattaché à une clinique et qu’elle a des questions à vous poser, elles sont sous « ${label.menu} », « ${label.questionnaires} ». Une connexion Internet est nécessaire pour les ouvrir et les envoyer.`,
    },
    {
      title: 'Posez-nous vos questions',
      text: `Quelque chose ne marche pas ou n’est pas clair ? Écrivez-nous : « ${label.menu} », « ${label.contact} ».`,
    },
  ],
  faq: [
    {
      title: 'Me faut-il un compte ou une connexion à Internet ?',
      text: `Pas pour votre journal, ses graphiques ni les rappels. Chercher un médicament ou une maladie nécessite une connexion Internet. La synchronisation, les rapports, ${label.guide} et les questionnaires nécessitent en plus un compte.`,
    },
    {
      title: 'Où sont mes relevés ?',
      text: 'Sur cet appareil et, avec un compte, aussi sur le serveur une fois synchronisés. Sans compte, il n’en existe aucune copie, même dans la sauvegarde en ligne d’Android : si vous supprimez l’application ou perdez l’appareil, ils sont perdus.',
    },
    {
      title: 'Comment passer à un nouveau téléphone ?',
      text: `Touchez « ${label.sync} » sur l’ancien, puis connectez-vous sur le nouveau. Réglez-y de nouveau vos rappels. Sans compte, seul le transfert direct de téléphone à téléphone (à partir d’Android 9) peut emporter le journal.`,
    },
    {
      title: 'J’ai oublié de noter une douleur. Puis-je l’ajouter plus tard ?',
      text: 'Oui. Ouvrez un nouveau relevé et changez l’heure pour celle du début de la douleur.',
    },
    {
      title: 'J’ai fait une erreur. Puis-je la corriger ?',
      text: `Oui. Sous « ${label.results} », touchez les trois points du relevé, puis « ${label.edit} ».`,
    },
    {
      title: 'Il me manque des relevés. Où sont-ils ?',
      text: `Vérifiez la période et le filtre sous « ${label.results} » : les deux peuvent en masquer. Si vous les avez écrits sur un autre appareil, touchez « ${label.sync} » là-bas, puis ici.`,
    },
    {
      title: 'Pourquoi mon rappel arrive-t-il en retard, ou pas du tout ?',
      text: 'Dans les paramètres du téléphone, autorisez les notifications de Brelvio et, si c’est proposé, les alarmes et rappels. L’économie d’énergie peut aussi les retarder. Dans un navigateur, ils n’arrivent que si Brelvio est ouvert.',
    },
    {
      title: 'J’ai oublié mon mot de passe. Que faire ?',
      text: `Sur l’écran de connexion, choisissez « ${label.resetPassword} ». Vous recevrez un lien par e-mail.`,
    },
    {
      title: 'Que se passe-t-il si je me déconnecte ?',
      text: 'Brelvio envoie d’abord ce qui n’est pas encore synchronisé, et vous consulte en cas d’échec. Puis il retire le journal de cet appareil. Vous le retrouvez en vous reconnectant.',
    },
    {
      title: 'Comment supprimer mon compte ?',
      text: `Sous « ${label.profile} », « ${label.account} », « ${label.deleteAccount} ». Votre journal est supprimé avec lui, sans retour possible.`,
    },
    {
      title: 'Quelqu’un lit-il ce que j’écris ?',
      text: 'Personne ne surveille votre journal et personne n’y répond. Les réponses à un questionnaire vont à votre clinique. Montrez vous-même vos relevés ou un rapport à votre médecin et, en cas d’urgence, appelez les secours.',
    },
  ],
  eula: [
    {
      title: 'Utiliser Brelvio',
      text: 'Vous pouvez utiliser Brelvio sur vos propres appareils, pour votre propre journal. Vous ne pouvez ni le vendre ni le faire passer pour votre œuvre.',
    },
    {
      title: 'Ce n’est pas un dispositif médical',
      text: 'Brelvio vous aide à vous souvenir de votre douleur et à la décrire. Il ne pose aucun diagnostic et ne remplace aucun traitement. Ses graphiques, rapports, articles et sa liste de médicaments ne sont pas un avis médical. Parlez à votre médecin avant de modifier vos médicaments, et ne comptez pas sur un rappel pour les prendre.',
    },
    {
      title: 'En cas d’urgence',
      text: 'Appelez aussitôt le numéro d’urgence de votre pays. Personne ne surveille ce que vous écrivez ici, et Brelvio n’appelle pas les secours.',
    },
    {
      title: 'Vos relevés',
      text: 'Ils vous appartiennent. Protégez votre appareil par un verrouillage d’écran. Sans compte, un appareil perdu, c’est un journal perdu.',
    },
    {
      title: 'Votre compte',
      text: 'Le compte est facultatif. Gardez son mot de passe pour vous : qui le connaît peut lire votre journal. Vous pouvez supprimer le compte à tout moment.',
    },
    {
      title: 'Responsabilité',
      text: 'Nous réalisons Brelvio avec soin, mais nous ne pouvons pas promettre qu’il ne tombe jamais en panne. Notre responsabilité est celle que prévoit la loi de votre pays.',
    },
    {
      title: 'Modifications',
      text: 'Si ce contrat change, l’application vous demande d’accepter la nouvelle version.',
    },
  ],
  privacyPolicy: [
    {
      title: 'Sur cet appareil',
      text: 'Vos relevés de douleur, bilans, médicaments, maladies, listes et paramètres et, avec un compte, votre profil et vos questionnaires. Brelvio n’a pas de verrouillage propre : utilisez le verrouillage d’écran. Le journal ne va pas dans la sauvegarde en ligne d’Android ; à partir d’Android 9, il suit lors d’un transfert direct de téléphone à téléphone.',
    },
    {
      title: 'Sans compte',
      text: 'Vos relevés ne sont envoyés nulle part. Quand vous cherchez un médicament, une marque ou une maladie, ce que vous tapez va au serveur de l’exploitant ; pour une marque, le nom du médicament aussi. Si l’application peut recevoir des messages push, elle obtient pour cela une adresse de Google et la donne au serveur. À chaque requête, le serveur voit votre adresse IP, votre langue et la version de l’application.',
    },
    {
      title: 'Avec un compte',
      text: 'Le serveur reçoit votre adresse e-mail, une valeur calculée à partir de votre mot de passe, votre fuseau horaire, ainsi que l’identifiant, la marque, le modèle et la version du système de votre appareil. Il conserve tout votre journal, même ce que vous avez écrit avant de vous connecter : relevés, listes, médicaments et maladies. Il conserve aussi votre profil et votre photo, vos abonnements, lesquels de ces textes vous avez acceptés et si vous avez noté l’application. Les recherches et l’adresse push sont alors liées à votre compte.',
    },
    {
      title: 'Google et Facebook',
      text: 'Si vous vous connectez avec l’un d’eux ou l’associez, il apprend que vous utilisez Brelvio, et le serveur reçoit de lui votre identifiant, votre nom, votre adresse e-mail et votre photo. Ce service ne reçoit rien de votre journal.',
    },
    {
      title: 'Rapports',
      text: 'Le serveur les crée à partir de votre journal et du filtre choisi, les conserve et vous prévient par e-mail et par message push. Un rapport téléchargé est un fichier ordinaire : il reste sur l’appareil jusqu’à ce que vous le supprimiez.',
    },
    {
      title: label.guide,
      text: 'Le serveur conserve ce que vous ouvrez, terminez et mettez en favori, vos avis, ainsi que votre progression et vos réponses dans les programmes. Les pages peuvent charger des images et des vidéos de tiers, comme YouTube, qui voient alors votre adresse IP et ce qui a été chargé.',
    },
    {
      title: 'Questionnaires',
      text: 'Quand vous en envoyez un, le serveur conserve vos réponses pour votre clinique, avec l’heure et le temps passé. Jusque-là, elles restent sur cet appareil.',
    },
    {
      title: 'Rapports d’utilisation et de plantage',
      text: `Cette version n’en envoie aucun. Si l’exploitant les active, ils indiquent les écrans et fonctions que vous utilisez et ce qui a échoué, jamais ce que vous écrivez. Ceux de plantage portent le numéro de votre compte. Vous pouvez refuser les deux sous « ${label.settings} », « ${label.privacy} ».`,
    },
    {
      title: 'Quand vous nous écrivez',
      text: 'L’e-mail indique votre appareil, la version de l’application et le numéro de votre compte. Vous voyez tout le texte avant de l’envoyer.',
    },
    {
      title: 'Déconnexion et suppression',
      text: `« ${label.logOut} » retire votre journal et votre profil de cet appareil ; les paramètres et les rappels restent, et le serveur garde tout. D’un relevé supprimé, il ne garde que le type et les dates. « ${label.deleteAccount} » efface vos données du serveur et de cet appareil ; sur les autres, déconnectez-vous vous-même. Supprimer l’application efface le journal de cet appareil, mais pas votre compte.`,
    },
  ],
});
