/*
 * Opens the popups that several features have in common, each under a name. Most entries call a
 * helper with made-up arguments, while some build a popup, a web view or a light box themselves.
 * ShowWhole fills a popup with header, title, message, notes and two buttons, so that one style
 * can be compared with another. Texts are looked up when a sample is opened and so follow the
 * language of that moment.
 */
using Quorzel.Look;
using Quorzel.Shared.UI.DesignSystem.Popups;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: Samples<PopupSamples>]

namespace Quorzel.Look;

/// <summary>The popups that features share.</summary>
sealed class PopupSamples : ISamples
{
    /// <summary>
    /// Helpers without parameters stand as they are; the others are wrapped to supply arguments.
    /// Callbacks are empty, so pressing a button has no effect of the sample's own.
    /// </summary>
    public static Dictionary<string, Action> All =>
        new()
        {
            ["something_went_wrong"] = CommonPopupsHelper.ShowSomethingWentWrongPopup,
            ["clubs.cant_do_action"] = CommonPopupsHelper.ShowNoPermissionsPopup,
            ["insufficient_voice_chat_tickets"] = CommonPopupsHelper.ShowInsufficientTicketsPopup,
            ["update_app_popup"] = () => CommonPopupsHelper.ShowUpdateAppPopup(Notes, closable: true),
            ["update_app_popup_forced"] = () => CommonPopupsHelper.ShowUpdateAppPopup(Notes, closable: false),
            ["image_announcement_popup"] = () =>
                CommonPopupsHelper.ShowImageAnnouncementPopup("https://quorzel.com/picture.png", "https://quorzel.com/store", 1),
            ["chat_banned"] = CommonPopupsHelper.ShowQuickChatBannedPopup,
            ["already_ingame_popup"] = () => CommonPopupsHelper.ShowAlreadyInGamePopup(1),
            ["deeplink_signin_request_popup"] = () => CommonPopupsHelper.ShowDeeplinkSignInRequestPopup("otherapp", "home"),
            ["not_enough_tokens"] = () => CommonPopupsHelper.ShowNotEnoughTokensPopup("look", 100),
            ["join_quorzel_zorva"] = CommonPopupsHelper.ShowJoinQuorzelZorvaPopup,
            ["confirm_purchase"] = () =>
                CommonPopupsHelper.ShowConfirmTokensPurchasePopup("look", I18n.T("news"), I18n.T("feedback_thanks"), "1,200", () => { }),
            ["purchase_success"] = () =>
            {
                // Set before the popup is shown, so that it can offer the way back to the store.
                // This is the live settings object, so a player must be signed in, and the flag
                // stays on afterwards.
                SignedIn.Settings!.purchase_by_tokens_popup_back_to_store_btn = true;
                CommonPopupsHelper.ShowSuccessfulTokensPurchasePopup("look", I18n.T("news"), "", () => { });
            },
            ["disconnect_confirmation"] = AccountAccessPopupsHelper.ShowDisconnectConfirmation,
            ["mux_reconnect"] = () => PopupsScheduler.Show(new BasePopup("mux_reconnect") { TemplatePath = "ConnectionLostPopup" }),
            ["web_page"] = () => WebView.LoadUrl("https://quorzel.com/blog/thursday-night", I18n.T("news")),
            ["blurred_screen"] = () =>
            {
                // A blurred background needs something behind it to show, so a full gallery screen
                // is placed first. Its canvas is on the background layer, beneath the popup.
                Scenes.Place(
                    new SceneObject("Screen")
                    {
                        Components =
                        {
                            new Canvas { SortingLayer = SortingLayer.Background },
                            new CanvasScaler(),
                        },
                        Children = { Resources.Load<Template>("Gallery/Kit")!.Build() },
                    }
                );
                // One frame runs between placing the screen and opening the popup, which gives the
                // new screen a chance to be processed before it is blurred.
                GameHost.Current.Frame();
                // The other callers of ShowWhole leave blur off. It wraps the message at 35
                // characters, or at InGamePopup.LineLength for that style, and adds an image for
                // the item details style alone.
                ShowWhole(PopupStyle.GenericPopup, blur: true);
            },
            ["in_game_view"] = () => ShowWhole(PopupStyle.InGamePopup),
            ["item_details_view"] = () => ShowWhole(PopupStyle.ItemDetailsPopup),
            ["generic_light_box"] = () =>
                LightBox.ShowGenericLightBox(
                    I18n.T("whats_new"),
                    I18n.T("feedback_thanks"),
                    I18n.T("continue"),
                    I18n.T("cancel"),
                    () => { },
                    () => { }
                ),
        };

    /// <summary>
    /// A property and not a stored text, so the language is checked at each reading. Both versions
    /// have two bulleted lines, and the closable and forced update popups share them.
    /// </summary>
    static string Notes =>
        I18n.IsCurrentLangRTL()
            ? "• طاولات أسرع وأوراق أوضح\n• هدايا جديدة لأصدقائك"
            : "• Faster tables and clearer cards\n• New gifts for your friends";

    /// <summary>With all the parts that a view has.</summary>
    static void ShowWhole(PopupStyle style, bool blur = false) =>
        PopupsScheduler.Show(
            new BasePopup("whole")
            {
                Style = style,
                Header = I18n.T("whats_new"),
                Title = I18n.T("news"),
                Message = I18n.T("feedback_thanks", maxLineLength: style == PopupStyle.InGamePopup ? InGamePopup.LineLength : 35),
                Notes = I18n.T("support"),
                Image = style == PopupStyle.ItemDetailsPopup ? Resources.Load<Sprite>("GameIcons/Vavader") : null,
                Buttons = [new() { Title = I18n.T("continue") }, new() { Title = I18n.T("cancel") }],
                BlurBackground = blur,
            }
        );
}
