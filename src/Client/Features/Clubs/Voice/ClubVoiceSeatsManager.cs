using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Who speaks in the voice room, how many listen, and the raised hands.</summary>
sealed class ClubVoiceSeatsManager : Component
{
    const int Seats = 4;

    /// <summary>In the order in which they are taken.</summary>
    public required ClubVoiceSeat[] seats { get; init; }
    public required SceneObject listeners { get; init; }
    public required Label listenersCounter { get; init; }
    public required IconButton raiseHandButton { get; init; }
    public required CountBadge RaiseHandCount { get; init; }

    User? user;
    Group? club;

    public static (ClubVoiceSeatsManager Manager, SceneObject People) Build()
    {
        var (hands, hand) = (new Interface.Badge("RaisedHands"), InClubVoice.Way("RaiseHand", "raise-hand", Theme.Mist));
        hand.Children.Add(hands);
        var counter = Theme.Body2_Bold.Label(Theme.Mist);
        counter.Wraps = false;
        var listeners = new GenericButton("Listeners")
        {
            Surface = new(SkiaSharp.SKColors.Transparent, Theme.Mist),
            Icon = "friends",
            IconSize = Theme.IconSize.Small,
            Height = Theme.Space.TouchTarget,
            Padding = new(12, 0),
            Spacing = 4,
            Clicked = { () => InClubScene.ins?.OpenVoiceList() },
        };
        listeners.Children.Add(new Words("Count", counter));
        var manager = new ClubVoiceSeatsManager
        {
            seats = [.. Enumerable.Range(0, Seats).Select(ClubVoiceSeat.Make)],
            listeners = listeners,
            listenersCounter = counter,
            raiseHandButton = hand,
            RaiseHandCount = hands.Component,
        };
        hand.Clicked.Add(manager.RaiseHand);
        var people = new Row("People", 8);
        foreach (var seat in manager.seats)
            people.Children.Add(seat.Object);
        people.Children.Add(listeners);
        return (manager, people);
    }

    public void RenderSeats()
    {
        (user, club) = (SignedIn.User, UniduxWrapper.State.GetState<ClubsState>().currentGroup);
        if (club?.group_voice is not { } room || user is not { } player)
            return;
        var (speakers, listening, isCreator) = (
            room.users?.speakers ?? [],
            room.users?.listeners ?? [],
            ClubsHelper.IamVoiceCreator(club, player)
        );
        var raised = isCreator ? room.GetRaisedHandsCount() : 0;
        raiseHandButton.Object.SetActive(isCreator ? raised > 0 : room.IamListener());
        RaiseHandCount.Count = raised;
        raiseHandButton.IconColor = isCreator || room.GetListener(player.id) is { raised_hand: true } ? Theme.Mint : Theme.BrassLight;
        for (var i = 0; i < seats.Length; i++)
        {
            if (i < speakers.Count && speakers[i].user is { } speaker)
                seats[i].SetUser(speaker);
            else
                seats[i].ClearSeat();
        }
        // Whoever has no seat here is counted, speakers too.
        var others = listening.Count + Math.Max(0, speakers.Count - seats.Length);
        listenersCounter.Text = others.ToString("+0;0;0", CultureInfo.InvariantCulture);
        listeners.SetActive(others > 0 || isCreator);
    }

    public void OnSpeaking()
    {
        foreach (var seat in seats)
            seat.OnSpeaking();
    }

    public void RaiseHand()
    {
        if (ClubsHelper.IamVoiceCreator(club, user))
        {
            InClubScene.ins?.OpenVoiceList();
            return;
        }
        if (
            club?.group_voice is not { } room
            || user is not { } player
            || room.GetListener(player.id) is not { } me
            || room.GetUserPlatformId(player.id) is not { } entry
        )
            return;
        ClubsActions.VoiceRaiseHand(entry, !me.raised_hand);
        if (!me.raised_hand)
            InClubLBHelper.OpenRaiseHandInfoPopup();
    }
}
