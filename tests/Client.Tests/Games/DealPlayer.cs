using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

/// <summary>Plays whatever may be played, where it may go, and answers every question with the first thing that is offered.</summary>
sealed class DealPlayer(TestHost host)
{
    const string Bank = "BankPopUp";

    [ReturnsAlive]
    static DealGameUI? Table => DealGameUI.Instance;

    static bool IsAsked =>
        Table is { IsWaiting: false } table && (table.CurrentActivePopUp != "" || table.Cover.ActiveSelf || table.IsMyTurn);

    /// <summary>How often something was played or answered.</summary>
    public int Actions { get; private set; }

    /// <summary>Waits until the cards are seen that the state gives the player.</summary>
    public void SeeHand() =>
        host.UntilSame(
            () => string.Join(' ', GameStore.GetMyStack().Select(card => (int)card["val"]!).Order()),
            () =>
                string.Join(
                    ' ',
                    Scenes
                        .FindAll<CardController>()
                        .Where(card => card.Object.Parent!.Tag == CardTable.HandTag)
                        .Select(card => card.Value)
                        .Order()
                ),
            "the hand"
        );

    public void Play(Func<bool> until)
    {
        while (true)
        {
            host.Until(() => until() || IsAsked, "something to do", 120);
            if (until())
                return;
            Act();
        }
    }

    public void Act()
    {
        Actions++;
        var table = Table!;
        if (table.CurrentActivePopUp is { Length: > 0 } popup)
            Answer(popup, Scenes.Find(popup)!);
        else if (table.Cover.ActiveSelf)
            Pick(table);
        else
            PlayCard(table);
    }

    void PlayCard(DealGameUI table)
    {
        // The next turn may come before anybody looks.
        var isAnswered = false;
        GameEventManager.On("change:gs:all", () => isAnswered = true);
        bool IsPlayed() => isAnswered || table.CurrentActivePopUp != "" || table.Cover.ActiveSelf;

        foreach (var entry in GameStore.GetMyStack().OrderBy(entry => DealHand.FaceOf(entry)!.IsProperty ? 0 : 1))
        {
            string[] targets = [DealPlays.Properties, DealPlays.Discards, DealPlays.Bank];
            if (Array.Find(targets, tag => DealPlays.CanDrop(tag, (int)entry["val"]!)) is not { } target)
                continue;
            Drop(entry, target, IsPlayed);
            return;
        }
        host.Click("Pass");
        host.Until(IsPlayed, "the turn to end");
    }

    /// <param name="entry">Of the hand, in the state.</param>
    /// <param name="target">The tag of what it is dropped on.</param>
    public void Drop(JToken entry, string target, Func<bool> isPlayed)
    {
        // Cards that are still on their way slip away, or another one is caught.
        for (var tries = 0; tries < 8 && !isPlayed(); tries++)
        {
            Drag(CardsController.ins!.allCards[(int)entry["id"]!], target);
            host.Seconds(0.5);
            // A press that has missed the card may have opened one.
            if (Table!.CurrentActivePopUp == Bank)
                Answer(Bank, Scenes.Find(Bank)!);
        }
        host.Until(isPlayed, "a card to be played");
    }

    /// <summary>A held card lies above the finger.</summary>
    void Drag(CardController card, string tag)
    {
        var place = Scenes.FindWithTag(tag)!.Transform.Position;
        host.Press(VavaderPlayer.EdgeOf(card));
        host.Seconds(0.1);
        host.PointAt(Camera.WorldToScreen(place + new System.Numerics.Vector3(0, -0.6f, 0)));
        host.Seconds(0.4);
        host.Release();
    }

    void Pick(DealGameUI table)
    {
        var players = table.Picks.OfType<SceneObject>().Where(pick => pick.ActiveSelf);
        var sets = table.Areas.SelectMany(area => area.Sets).Where(tile => !tile.Cover.ActiveSelf).Select(tile => tile.Object);
        host.Click(players.Concat(sets).First());
        host.Frames(2);
    }

    void Answer(string name, SceneObject popup)
    {
        switch (name)
        {
            case "ColorPopUp":
                host.Click(popup.FindDeepChild("Colors")!.Children[0]);
                break;
            case "ChoosePropertyPopup":
                host.Click(popup.FindDeepChild("Cards")!.Children[0]);
                break;
            case "MoveToBankPopUp":
                host.Click("Confirm");
                break;
            case "RentAttachedPopup":
                host.Click(popup.FindDeepChild("Cards")!.Children[0]);
                host.Click("Yes");
                break;
            case "JustSayNoPopUp":
                host.Click(popup.FindDeepChild("Cards")!.Children[0]);
                host.Click("Stop");
                break;
            case "JustSayNoAcceptPopUp":
                host.Click("Accept");
                break;
            case Bank:
                host.Click(popup.FindDeepChild("Back")!);
                break;
            case "ShowCardsPopUp":
                host.Click("Close");
                break;
            default:
                Choose(popup, name == "PaymentPopUp" ? "Pay" : "Choose");
                break;
        }
        host.Frames(2);
    }

    /// <summary>Presses cards until they are enough. Some may not be chosen before others, and a new state puts the question anew.</summary>
    void Choose(SceneObject popup, string button)
    {
        for (var presses = 0; presses < 60 && popup.IsActive; presses++)
        {
            if (popup.FindDeepChild(button)?.Get<Button>() is { Interactable: true } answer)
            {
                host.TryClick(answer.Object);
                return;
            }
            var free = popup
                .GetAllInChildren<Button>()
                .Where(cell => cell.Object.Name == "Card" && !cell.Object.Find("CardBorder")!.ActiveSelf)
                .ToList();
            if (free.Count == 0)
                host.Frames();
            else
                host.TryClick(free[presses % free.Count].Object);
        }
        Assert.False(popup.IsActive, $"{popup.Name} cannot be answered");
    }
}
