using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.HelpPopUpActions>("HelpCenter/HelpPopUp")]
[assembly: Template<Quorzel.MyAccountActions>("HelpCenter/MyAccountHelpPopUp")]
[assembly: Template<Quorzel.PurchasesPopUpAction>("HelpCenter/PurchasesHelpPopUp")]
[assembly: Template<Quorzel.QuorzelSectionPopUpAction>("HelpCenter/QuorzelSectionPopUp")]

namespace Quorzel;

/// <summary>The topics of the help centre.</summary>
abstract class HelpPopUpActions : ITemplate
{
    public static SceneObject Build() =>
        HelpTopic.Panel(
            "HelpPopUp",
            "help.title",
            PopupPanel.Line("Note", "help.nobody_answers", Theme.Body2, Theme.Ivory),
            new HelpTopic("accountButton", "help.account", "player", () => Go("help_popup", "HelpCenter/MyAccountHelpPopUp")),
            new HelpTopic("purchasesButton", "help.purchases", "store", () => Go("purchases_popup", "HelpCenter/PurchasesHelpPopUp")),
            new HelpTopic("quorzelSectionsButton", "help.sections", "trophy", () =>
                Go("quorzel_sections_popup", "HelpCenter/QuorzelSectionPopUp")
            ),
            new HelpTopic("whatsNewButton", "help.whats_new", "news", "27"),
            new HelpTopic(
                "feedbackButton",
                "settings.feedback",
                "feedback",
                Shared.UI.Settings.SettingsProfileRenderer.DisplayFeedbackPopup
            )
        );

    static void Go(string id, string template) =>
        PopupsScheduler.Show(
            new BasePopup(id)
            {
                TemplatePath = template,
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.RightToLeft),
                DismissAnimation = new(PopupAnimation.PopupAnimationTween.LeftToRight),
            }
        );
}

abstract class MyAccountActions : ITemplate
{
    public static SceneObject Build() =>
        HelpTopic.Panel(
            "MyAccountHelpPopUp",
            "help.account",
            new HelpTopic("myAccountButton", "help.my_account", "player", "16"),
            new HelpTopic("XpButton", "help.xp", "star", "22"),
            new HelpTopic("chatButton", "help.chat", "chat", "26"),
            new HelpTopic("settingsButton", "help.settings", "settings", "29")
        );
}

abstract class PurchasesPopUpAction : ITemplate
{
    public static SceneObject Build() =>
        HelpTopic.Panel(
            "PurchasesHelpPopUp",
            "help.purchases",
            new HelpTopic("inAppPurchases", "help.in_app_purchases", "store", "15"),
            new HelpTopic("zorvaButton", "help.membership", "crown", "19"),
            new HelpTopic("tokensButton", "help.tokens", "coin", "20"),
            HelpTopic.Back()
        );
}

abstract class QuorzelSectionPopUpAction : ITemplate
{
    public static SceneObject Build() =>
        HelpTopic.Panel(
            "QuorzelSectionPopUp",
            "help.sections",
            new HelpTopic("competitionsButton", "help.competitions", "trophy", "17"),
            new HelpTopic("clubsButton", "help.clubs", "clubs", "21"),
            new HelpTopic("challengesButton", "help.challenges", "missions", "24"),
            HelpTopic.Back()
        );
}
