using System.Collections.Specialized;
using System.Globalization;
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
        Postpone("games/:game_module");
        Listen("competitions", Open("AllCompetitions"));
        Postpone("competitions/:game_module");
        Listen("divisions", Open("DivisionsLobby"));
        Listen("divisions/:game_module", Open("DivisionsLobby"));
        Listen("clubs", Open("Clubs"));
        Postpone("quorzel_radio", "quorzel_radio/:station_id", "summary_page");
        Listen("clubs/:club_id", (_, param) => OurSceneManager.GoToScene(IsNumber(param) ? "InClub" : "Clubs"));
        Listen("store", (_, _) =>
        {
            StoreAnalytics.StoreOpenedByDeepLink();
            OurSceneManager.GoToStore("", "default");
        });
        Listen("store/:tab", (queries, param) => OurSceneManager.GoToStore(param!, queries["window"] ?? "default"));
        Listen("notifications", OpenNotifications);
        Postpone("devices");
        Listen("settings", Open("Settings"));
        Postpone("friends");
        Listen("leagues/:game_module", (_, _) => { });
        Listen("game_events", Open("AllEvents"));
        Listen("game_events/expandable_list", Open("AllEvents"));
        Listen("game_events/:id", (_, param) => OurSceneManager.GoToScene(IsNumber(param) ? "InEvent" : "AllEvents"));
        Listen("competition_road/:id", (_, param) => OurSceneManager.GoToScene(IsNumber(param) ? "InTreasureHunt" : "AllEvents"));
        Postpone("chat/:channel_id");
        Listen("uitest", Open("Tests"));
        Listen("campaigns", ClaimCampaign);
        Postpone(
            "profile", "profile/badges", "profile/my_items", "profile/my_items_popup", "profile/my_items_popup_animated",
            "social_gifting_send_gifts", "social_gifting_leaderboards");
        Listen("splash", (queries, _) => CommonPopupsHelper.ShowDeeplinkSignInRequestPopup(queries["source"], queries["return_scene"]));
        Postpone("gifts_road", "referral_progression", "mission_progression", "subscriptions_popup");
        Listen("collectable_items", OpenIf(settings => settings.show_item_collection_home_screen_button, "CollectableItems"));
        Postpone("item_collections");
        Listen("pool_collectable_items", OpenIf(settings => settings.pool_game_store, "PoolCollectableItems"));
        Postpone(
            "xps_popup", "social_gifting_send_gifts/:category", "profile/collectables", "profile/collectables_wall",
            "profile/collectables_btn", "profile/collectables_btn_click", "parties/:id/join", "parties/:id", "parties");
        Listen("zirovav", Open("Zirovav"));
    }

    /// <summary>Links to what is still to be built.</summary>
    void Postpone(params ReadOnlySpan<string> paths)
    {
        foreach (var path in paths)
            Listen(path, (_, _) => NotYet.Tell($"What the link {path} leads to"));
    }

    /// <summary>Opens a screen and has it do something, at once if it is there already.</summary>
    internal static void OpenThen(string screen, Action then)
    {
        if (OurSceneManager.IsActive(screen))
            then();
        else
            OurSceneManager.GoToScene(screen, then);
    }

    static RouteCallback Open(string screen) => (_, _) => OurSceneManager.GoToScene(screen);

    static RouteCallback OpenIf(Predicate<Models.UserSettings> isOn, string screen) => (_, _) =>
    {
        if (SignedIn.Settings is { } settings && isOn(settings))
            OurSceneManager.GoToScene(screen);
    };

    static bool IsNumber(string? param) => long.TryParse(param, CultureInfo.InvariantCulture, out _);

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
