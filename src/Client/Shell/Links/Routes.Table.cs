using System.Collections.Specialized;
using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

public sealed partial class Routes
{
    void ListenToAll()
    {
        Listen("home", Open("Home"));
        Listen("games", Open("AllGames"));
        LeaveToFeatures("games/:game_module");
        Listen("competitions", Open("AllCompetitions"));
        LeaveToFeatures("competitions/:game_module");
        LeaveToFeatures("divisions", "divisions/:game_module");
        Listen("clubs", Open("Clubs"));
        LeaveToFeatures("quorzel_radio", "quorzel_radio/:station_id", "summary_page", "clubs/:club_id");
        Listen("store", (_, _) =>
        {
            StoreAnalytics.StoreOpenedByDeepLink();
            OurSceneManager.GoToStore("", "default");
        });
        Listen("store/:tab", (queries, param) =>
        {
            StoreAnalytics.StoreOpenedByDeepLink();
            OurSceneManager.GoToStore(param!, queries["window"] ?? "default");
        });
        Listen("notifications", OpenNotifications);
        LeaveToFeatures("devices", "settings", "friends");
        Listen("leagues/:game_module", (_, _) => { });
        Listen("game_events", Open("AllEvents"));
        LeaveToFeatures("game_events/expandable_list", "game_events/:id", "competition_road/:id", "chat/:channel_id");
        Listen("uitest", Open("Tests"));
        Listen("campaigns", ClaimCampaign);
        LeaveToFeatures(
            "profile",
            "profile/badges",
            "profile/my_items",
            "profile/my_items_popup",
            "profile/my_items_popup_animated",
            "social_gifting_send_gifts",
            "social_gifting_leaderboards"
        );
        Listen("splash", (queries, _) => CommonPopupsHelper.ShowDeeplinkSignInRequestPopup(queries["source"], queries["return_scene"]));
        LeaveToFeatures("gifts_road", "referral_progression", "mission_progression", "subscriptions_popup");
        Listen("collectable_items", OpenIf(settings => settings.show_item_collection_home_screen_button, "CollectableItems"));
        LeaveToFeatures("item_collections");
        Listen("pool_collectable_items", OpenIf(settings => settings.pool_game_store, "PoolCollectableItems"));
        LeaveToFeatures(
            "xps_popup",
            "social_gifting_send_gifts/:category",
            "profile/collectables",
            "profile/collectables_wall",
            "profile/collectables_btn",
            "profile/collectables_btn_click",
            "parties/:id/join",
            "parties/:id",
            "parties",
            "zirovav"
        );
    }

    /// <summary>Their answers are entered by <see cref="Answer"/>. Here they only have their place in the order.</summary>
    void LeaveToFeatures(params ReadOnlySpan<string> paths)
    {
        foreach (var path in paths)
            Listen(path, (_, _) => { });
    }

    /// <summary>Opens a screen and has it do something, at once if it is there already.</summary>
    internal static void OpenThen(string screen, Action then)
    {
        if (!OurSceneManager.IsActive(screen))
        {
            OurSceneManager.GoToScene(screen, then);
            return;
        }
        Uncover();
        then();
    }

    /// <summary>For a link to the screen on display: whoever comes from elsewhere finds nothing over it, either.</summary>
    internal static void Uncover()
    {
        LightBox.DismissAll();
        PopupsScheduler.DismissAll();
    }

    static RouteCallback Open(string screen) => (_, _) => OurSceneManager.GoToScene(screen);

    static RouteCallback OpenIf(Predicate<Models.UserSettings> isOn, string screen) =>
        (_, _) =>
        {
            if (SignedIn.Settings is { } settings && isOn(settings))
                OurSceneManager.GoToScene(screen);
        };

    static void OpenNotifications(NameValueCollection queries, string? param)
    {
        PopupsScheduler.DismissAll();
        CommonPopupsHelper.ShowNotificationsPopup();
    }

    static void ClaimCampaign(NameValueCollection queries, string? param)
    {
        var claim = new JObject();
        foreach (var key in queries.AllKeys)
            claim[key ?? ""] = queries[key];
        QuorzelHandlers.HTTPRequestHandler("api/v3/campaigns/claim", "post", claim, (_, response) =>
        {
            if (response is not { IsSuccess: true })
                QuorzelAPI.HandleErrors(response);
        });
    }
}
