using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

public static partial class GameEventActions
{
    /// <summary>Where the player chooses how to get hearts, and watches adverts for them.</summary>
    const string ChoicePopup = "game_event.select_method",
        AdsPopup = "renew_lives_with_ads_popup";

    /// <summary>Asks the player's club for hearts, and goes there.</summary>
    public static void RequestHearts()
    {
        if (UniduxWrapper.State.GetState<GameEventState>().currentEvent is not { } open || SignedIn.User?.group is not { } club)
            return;
        ClubsActions.GetClub(club.id, getGuestMode: false);
        QuorzelAPI.Ask(
            "post",
            "chat_gifts/request_event_lives",
            new() { ["owner_id"] = open.id },
            _ =>
            {
                PopupsScheduler.Dismiss(ChoicePopup);
                OurSceneManager.GoToScene("InClub");
            },
            () =>
            {
                PopupsScheduler.Dismiss(ChoicePopup);
                CommonPopupsHelper.ShowSomethingWentWrongPopup();
            },
            isSilent: true
        );
    }

    /// <summary>Buys new hearts.</summary>
    /// <param name="userId">The player's record in the event.</param>
    public static void RefillHearts(int eventId, long userId) => Refill(eventId, userId, []);

    /// <summary>Takes the hearts that watching adverts has paid for.</summary>
    public static void RefilHeartsByAds(int eventId, long userId) => Refill(eventId, userId, new() { ["payment_method"] = "ads_views" });

    static void Refill(int eventId, long userId, JObject payment)
    {
        var path = $"game_events/{eventId}/game_event_users/{userId}/renew_lives";
        if (!PendingChanges.Begin(path))
            return;
        if (payment.Count == 0)
            QuorzelHandlers.HTTPRequestHandler(path, "put", Finish);
        else
            QuorzelHandlers.HTTPRequestHandler(path, "put", payment, Finish);

        void Finish(HTTPRequest request, HTTPResponse? response)
        {
            PendingChanges.End(path);
            if (response is not { IsSuccess: true } || !Json.TryParse(response.Text, out var answer) || answer is not JObject)
            {
                CommonPopupsHelper.ShowSomethingWentWrongPopup();
                return;
            }
            TakeUser(answer["event_user"]);
            PopupsScheduler.Dismiss(AdsPopup);
            InEventRenderer.Instance?.RefillHearts();
        }
    }
}
