/*
 * Maps sample paths to actions that bring up popups, toasts and table scenes which no template
 * path alone would show. Show prepares the current host for such an action: it sets the web
 * answers, the signed-in user and the light box canvas, runs one frame and only then calls the
 * action. The actions rely on that order, since some look up the canvas by name. ShowWhole and
 * ShowRadio build the content that takes more than one call.
 */
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Popups;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;
using Svg.Skia;

namespace Quorzel.Look;

/// <summary>What only code brings up, with its texts: the popups that features share.</summary>
static class Samples
{
    /// <summary>
    /// The keys are the paths that a request names and that --list prints, in ordinal order so that
    /// the list doesn't depend on the culture. Texts are looked up inside the actions, not when the
    /// dictionary is filled, because one run can draw in several languages.
    /// </summary>
    public static readonly SortedDictionary<string, Action> All = new(StringComparer.Ordinal)
    {
        ["Samples/something_went_wrong"] = CommonPopupsHelper.ShowSomethingWentWrongPopup,
        ["Samples/clubs.cant_do_action"] = CommonPopupsHelper.ShowNoPermissionsPopup,
        ["Samples/insufficient_voice_chat_tickets"] = CommonPopupsHelper.ShowInsufficientTicketsPopup,
        ["Samples/update_app_popup"] = () => CommonPopupsHelper.ShowUpdateAppPopup(Notes, closable: true),
        ["Samples/update_app_popup_forced"] = () => CommonPopupsHelper.ShowUpdateAppPopup(Notes, closable: false),
        ["Samples/image_announcement_popup"] = () => CommonPopupsHelper.ShowImageAnnouncementPopup("https://quorzel.com/picture.png", "https://quorzel.com/store", 1),
        ["Samples/chat_banned"] = CommonPopupsHelper.ShowQuickChatBannedPopup,
        ["Samples/already_ingame_popup"] = () => CommonPopupsHelper.ShowAlreadyInGamePopup(1),
        ["Samples/deeplink_signin_request_popup"] = () => CommonPopupsHelper.ShowDeeplinkSignInRequestPopup("otherapp", "home"),
        ["Samples/not_enough_tokens"] = () => CommonPopupsHelper.ShowNotEnoughTokensPopup("look", 100),
        ["Samples/mux_reconnect"] = () => PopupsScheduler.Show(new BasePopup("mux_reconnect") { TemplatePath = "ConnectionLostPopup" }),
        ["Samples/blurred_screen"] = () =>
        {
            // The popup blurs what lies behind it, so a full screen is placed on the background
            // layer and drawn for one frame before the popup opens.
            Scenes.Place(new SceneObject("Screen") { Components = { new Canvas { SortingLayer = SortingLayer.Background }, new CanvasScaler() }, Children = { Resources.Load<Template>("Gallery/Kit")!.Build() } });
            GameHost.Current.Frame();
            ShowWhole(PopupStyle.GenericPopup, blur: true);
        },
        ["Samples/quorzel_radio"] = ShowRadio,
        ["Samples/in_game_view"] = () => ShowWhole(PopupStyle.InGamePopup),
        ["Samples/item_details_view"] = () => ShowWhole(PopupStyle.ItemDetailsPopup),
        ["Samples/toast"] = () => ToastMessage.ShowText(I18n.T("feedback_thanks"), null, Resources.Load<Sprite>("Icons/gifts")!),
        ["Samples/toast_rising"] = () => ToastMessage.ToastAMessage(I18n.T("feedback_thanks")),
        ["Samples/toast_with_button"] = () => ToastMessage.Show(I18n.T("feedback_thanks"), Scenes.Find("LightBoxCanvas")!.Transform),
        ["Samples/toast_banner"] = () => IOSNotificationManager.ToastIOSNotification(I18n.T("feedback_thanks")),
        ["Samples/toast_in_world"] = () => ToastMessage.ShowDynamicToast("+ 250"),
        ["Samples/seats"] = TableSamples.ShowSeats,
        ["Samples/seats_last_seconds"] = TableSamples.ShowLastSeconds,
        ["Samples/seats_free"] = TableSamples.ShowFreeSeats,
        ["Samples/winner_stars"] = TableSamples.ShowWinnerStars,
        ["Samples/summary_win"] = TableSamples.ShowWin,
        ["Samples/summary_loss"] = TableSamples.ShowLoss,
        ["Samples/action_bubbles"] = TableSamples.ShowBubbles,
        ["Samples/vavader_bidding"] = VavaderSamples.ShowBidding,
        ["Samples/vavader_trump"] = VavaderSamples.ShowTrump,
        ["Samples/vavader_trick"] = VavaderSamples.ShowTrick,
        ["Samples/banner_thursday_night"] = BannerSamples.ShowThursday,
        ["Samples/banner_clubs"] = BannerSamples.ShowClubs,
        ["Samples/generic_light_box"] = () => LightBox.ShowGenericLightBox(I18n.T("whats_new"), I18n.T("feedback_thanks"), I18n.T("continue"), I18n.T("cancel"), () => { }, () => { }),
    };

    /// <summary>
    /// Computed on each read: a stored value would keep the language of the first drawing when
    /// --all goes on to the second.
    /// </summary>
    static string Notes => I18n.IsCurrentLangRTL()
        ? "• طاولات أسرع وأوراق أوضح\n• هدايا جديدة لأصدقائك"
        : "• Faster tables and clearer cards\n• New gifts for your friends";

    static void ShowRadio()
    {
        // The component is placed in a scene before it is used, and the stations are loaded before
        // one is chosen and the popup opens.
        var radio = new QuorzelRadio();
        Scenes.Place(new SceneObject("Radio") { Components = { radio } });
        // The position in the list, 0 to 2, serves as both id and localId, and each station
        // carries both names whatever the current language.
        radio.LoadStations([.. new[] { ("Tarab", "الطرب"), ("The Café", "المقهى"), ("Stars of the night", "نجوم الليل") }.Select((name, i) => new QuorzelRadioStation { id = i, localId = i, name_en = name.Item1, name_ar = name.Item2 })]);
        radio.NextStation();
        radio.ShowPopUp();
    }

    /// <summary>
    /// Needs a running host, as it works on GameHost.Current. Every web request is answered with
    /// status 200 and the same picture, until a sample sets an answer of its own.
    /// </summary>
    public static void Show(Action sample)
    {
        var host = GameHost.Current;
        ((ScriptedWeb)host.Platform.Web).Answer = _ => new(200, Picture(), []);
        // The ban ends 4.5 hours from now rather than at a fixed time, so the time left is the
        // same whenever the sample is drawn. The "s" format writes no time zone, hence the added
        // Z.
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUser(new MeApi
        {
            user = new User { login = "يوسف", player_number = "41732", chat_ban_till = Time.UtcNow.AddHours(4.5).ToString("s") + "Z" },
            user_settings = new UserSettings(),
        }));
        // Samples find this canvas by its name, and those that do so don't check for null, so it
        // has to be in place before the action runs.
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas(), new CanvasScaler { Match = 1 } } });
        host.Frame();
        sample();
    }

    /// <summary>With all the parts that a view has.</summary>
    static void ShowWhole(PopupStyle style, bool blur = false) => PopupsScheduler.Show(new BasePopup("whole")
    {
        Style = style,
        Header = I18n.T("whats_new"),
        Title = I18n.T("news"),
        Message = I18n.T("feedback_thanks", maxLineLength: style == PopupStyle.InGamePopup ? InGamePopup.LineLength : 35),
        Notes = I18n.T("support"),
        Image = style == PopupStyle.ItemDetailsPopup ? Resources.Load<Sprite>("GameIcons/Vavader") : null,
        Buttons = [new() { Title = I18n.T("continue") }, new() { Title = I18n.T("cancel") }],
        BlurBackground = blur,
    });

    static byte[] Picture()
    {
        // Draws an SVG from the assets beside the program onto an opaque background and returns it
        // as PNG bytes. It runs again for each request that is answered, so a missing asset shows
        // up only when a picture is asked for.
        using var drawing = new SKSvg();
        using var png = new MemoryStream();
        drawing.Load(Path.Combine(AppContext.BaseDirectory, "assets", "GameIcons", "Vavader.svg"));
        drawing.Save(png, new SKColor(0xFF10524B));
        return png.ToArray();
    }
}
