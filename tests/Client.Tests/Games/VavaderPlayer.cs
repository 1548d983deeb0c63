using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

/// <summary>Plays Vavader and other games of tricks with the mouse: passes when that is allowed, and plays the first card that may be played.</summary>
sealed class VavaderPlayer(TestHost host)
{
    static readonly string[] estimating =
    [
        "AvoidOrRedealPopUp",
        "DashCallOrBidPopUp",
        "EstimationBidPopUp",
        "EstimationConfirmationBidPopUp",
        "ChooseYourEstimationPopUp",
        "EstimationSuperCallPopUp",
    ];

    /// <summary>Takes what is offered first, instead of passing.</summary>
    public bool BuysBaloot { get; init; }

    /// <summary>From home to a table with the game about to start.</summary>
    public void SitDown()
    {
        host.Click("PlayNow");
        host.Click("Quick");
        host.Until(() => Scenes.Find("StartInvitePopUp") is { IsActive: true }, "the offer to start", 30);
        if (GameStore.CanShowCardsStylePopup())
            host.Click("Choose");
    }

    /// <summary>Plays until the condition holds, at the latest to the end of the game.</summary>
    public void Play(Func<bool>? until = null)
    {
        var isDone = until ?? (() => GameStore.InState("after_hands"));
        while (true)
        {
            host.Until(() => isDone() || GameStore.InState("after_hands") || IsAsked, "something to do", 120);
            if (isDone() || GameStore.InState("after_hands"))
                return;
            Act();
        }
    }

    /// <summary>Answers a popup or plays a card.</summary>
    public void Act()
    {
        if (Scenes.FindFirst<TarneebEgyptianBidPopUp>() is { } level)
            host.Click(
                level.passButton.Interactable && (int)GameStore.Read("hs.bid", 0) > 0 ? "PassButton"
                : level.callButton.Interactable ? "CallButton"
                : "DoubleButton"
            );
        else if (IsShown("BidPopUp"))
            host.Click(Scenes.Find("PassButton") is { IsActive: true } ? "PassButton" : "Bid7");
        else if (IsShown("AcceptPartnerPopUp"))
            host.Click("Accept");
        else if (IsShown("ChoosePartnerPopUp"))
            host.Click(Scenes.FindFirst<ChoosePartnerPopUp>()!.playerButtons[0].Button);
        else if (IsShown("KoutBo6ChoosePartnerPopUp") || IsShown("ChooseTwoPartnersPopUp"))
            ChooseTwo();
        else if (IsShown("KoutBo4BidPopUp"))
            AnswerKout();
        else if (IsShown("TarneebPopUp"))
            host.Click("Suit1");
        else if (IsShown("ChoosingHandPopUp"))
            ChooseHand();
        else if (IsShown("DoublingCardsPopUp"))
            AnswerDoubling();
        else if (IsShown("SbeetiyaAnnouncementPopupNew") || IsShown("DoublingPopup"))
            host.Click("Pass");
        else if (IsShown("BalootHand") || IsShown("TitoHand"))
            host.Click(Scenes.Find("Bids")!.Children[BuysBaloot ? 0 : ^1].Name);
        else if (IsShown("BalootSiwaStatus") || IsShown("TitoSiwaStatus"))
            host.Click(GameStore.IsQoyodGame() ? "Accept" : "Close");
        else if (IsShown("BalootLastQaidPopup"))
            host.Click("Pass");
        else if (Scenes.FindFirst<LeekhaPassCardsPopUp>() is { } passing)
            PassOn(passing, GameStore.GetMyStack().Select(card => (int)card["val"]!).Order().Take(3));
        else if (estimating.FirstOrDefault(IsShown) is { } question)
            AnswerEstimation(question);
        else
            PlayCard();
    }

    public void PlayCard() => PlayCard(Playable()!);

    static JToken? Playable()
    {
        var invalid = GameStore.gameModule!.InvalidCards();
        return GameStore.GetMyStack().FirstOrDefault(card => (bool?)invalid[card["id"].ToText()] != true);
    }

    /// <summary>A double click, as with any card, and another one if the hand has moved under the first.</summary>
    void PlayCard(JToken entry)
    {
        var left = GameStore.GetMyStack().Count - 1;
        PlayCard(host, CardsController.ins!.allCards[(int)entry["id"]!], () => GameStore.GetMyStack().Count <= left);
    }

    /// <summary>The same for games whose cards may ask something first.</summary>
    public static void PlayCard(TestHost host, CardController card, Func<bool> isPlayed)
    {
        // It may still be on its way from beside the table.
        host.Until(
            () => isPlayed() || new Rect(0, 0, host.Window.Size.Width, host.Window.Size.Height).Contains(EdgeOf(card)),
            "the card to come",
            5
        );
        for (var tries = 0; tries < 3 && !isPlayed(); tries++)
        {
            host.Click(EdgeOf(card));
            host.Click(EdgeOf(card));
            var patience = host.Clock.Elapsed + 1;
            host.Until(() => isPlayed() || host.Clock.Elapsed > patience, "the card to move");
        }
        host.Until(isPlayed, "the card to be played", 5);
    }

    /// <summary>The part of a card that the next one leaves free.</summary>
    public static Vector2 EdgeOf(CardController card)
    {
        var bounds = card.Object.Get<Collider>()!.Bounds;
        return Camera.WorldToScreen(new(bounds.Min.X + 0.2f, bounds.Center.Y, 0));
    }

    /// <summary>Until then a card waits at the deck.</summary>
    public static bool IsDealt(CardController card) =>
        Vector3.Distance(card.Transform.LocalPosition, card.CardPositioning.CurrentPos) < 0.01f;

    /// <summary>Taps these cards in turn, and then passes on what is chosen.</summary>
    public void PassOn(LeekhaPassCardsPopUp popup, IEnumerable<int> cards)
    {
        foreach (var card in cards)
        {
            // The part that the next one leaves free.
            var place = popup.CardOf(card).Transform;
            host.Click(Camera.WorldToScreen(place.ToWorld(new(place.Rect.Min.X + 20, 0, 0))));
            host.Seconds(0.5);
        }
        host.Click("Pass");
    }

    /// <summary>Makes the first bid, and later says the lowest number that may be said.</summary>
    void AnswerEstimation(string question)
    {
        host.Seconds(0.1);
        switch (question)
        {
            case "DashCallOrBidPopUp":
                host.Click("BidButton");
                break;
            case "AvoidOrRedealPopUp":
                host.Click("Avoid");
                break;
            case "EstimationBidPopUp":
                host.Click((int)GameStore.Read("hs.bid", 0) == 0 ? "Call" : "PassButton");
                break;
            case "EstimationConfirmationBidPopUp":
                host.Click("Call");
                break;
            default:
                host.Click(Scenes.Find("Numbers")!.Children.First(number => number.Get<Button>()!.Interactable).Name);
                host.Click("Confirm");
                break;
        }
        host.Until(() => !IsShown(question), "the answer", 5);
    }

    /// <summary>The third finds no place, and the first changes its mind.</summary>
    void ChooseTwo()
    {
        var popup = Scenes.FindFirst<ChooseTwoPartnersPopUp>()!;
        foreach (var player in new[] { 0, 1, 2, 0, 3 })
            host.Click(popup.players[player].Button);
        host.Click(popup.submitBtn.Button);
    }

    /// <summary>The popup goes only once the server has answered.</summary>
    void AnswerKout()
    {
        host.Click(Scenes.Find("PassButton") is { IsActive: true } ? "PassButton" : "MalzoomBab");
        host.Until(() => !IsShown("KoutBo4BidPopUp"), "the answer", 5);
    }

    /// <summary>Doubles the first card that is offered. Without one the popup answers by itself.</summary>
    void ChooseHand()
    {
        // Contracts that were played already go only once the popup has opened, and a single one that is left is chosen by itself.
        host.Seconds(0.7);
        if (Scenes.Find("HandOptions") is { IsActive: true } options)
            host.Click(options.Children.Last(contract => contract.ActiveSelf));
    }

    void AnswerDoubling()
    {
        if (Scenes.Find("UpperCards") is { IsActive: true } cards && cards.Children[0].ActiveSelf)
        {
            host.Click(cards.Children[0].Name);
            host.Click("Send");
        }
        host.Until(() => !IsShown("DoublingCardsPopUp"), "the answer", 5);
    }

    static readonly string[] questions =
    [
        "BidPopUp",
        "AcceptPartnerPopUp",
        "ChoosePartnerPopUp",
        "KoutBo6ChoosePartnerPopUp",
        "ChooseTwoPartnersPopUp",
        "KoutBo4BidPopUp",
        "TarneebPopUp",
        "ChoosingHandPopUp",
        "DoublingCardsPopUp",
        "SbeetiyaAnnouncementPopupNew",
        "DoublingPopup",
        "BalootHand",
        "BalootSiwaStatus",
        "BalootLastQaidPopup",
        "TitoHand",
        "TitoSiwaStatus",
    ];

    public static bool IsAsked =>
        questions.Concat(estimating).Any(IsShown)
        || Scenes.FindFirst<LeekhaPassCardsPopUp>() is not null
        || (GameStore.InState("in_hand") && GameStore.IsMyTurn() && Playable() is not null);

    static bool IsShown(string popup) => Scenes.Find(popup) is { IsActive: true };
}
