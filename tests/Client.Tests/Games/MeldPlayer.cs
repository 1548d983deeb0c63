/*
 * Plays meld games turn by turn. Play alternates between WaitForTurn and TakeTurn, which draws,
 * sorts the hand, lays down melds, adds single cards to melds on the table and throws one card.
 * Decisions are taken from GameStore and the rules of the running game, while most actions go
 * through the mouse of the host. Each step waits until the store shows its result, because the
 * next one reads the hand again. Tests may also call single steps, but only when it is the
 * player's turn.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Melds;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Games;

/// <summary>Plays games with melds by mouse, as well as opponents do: puts the hand in order, lays down what the table offers, lays off and burns.</summary>
sealed class MeldPlayer(TestHost host)
{
    const double Patience = 60;

    /// <summary>
    /// Cast anew at each use. WaitForTurn does without it, so that it also serves games whose
    /// module is of another kind.
    /// </summary>
    static MeldGame Game => (MeldGame)GameStore.gameModule!;

    static string MyHand => $"stack_p_{GameStore.GetMyIndex()}";

    /// <summary>Told of what is to be seen at the moment.</summary>
    public Action<string> Seen { get; init; } = static _ => { };

    /// <summary>How many melds and single cards the player has laid down.</summary>
    public int LaidDown { get; private set; }

    /// <summary>
    /// Grows only if the hand goes on after the card, as LayOff returns early when it has ended.
    /// </summary>
    public int LaidOff { get; private set; }

    /// <summary>Plays until the condition holds, at the latest to the end of the game.</summary>
    public void Play(Func<bool>? until = null)
    {
        // The condition is asked again after the wait, since it may be what ended it, and then no
        // turn must be taken.
        while (WaitForTurn(until) && until?.Invoke() != true)
            TakeTurn();
    }

    /// <summary>False once the game is over.</summary>
    /// <param name="until">Also ends the waiting.</param>
    public bool WaitForTurn(Func<bool>? until = null)
    {
        host.Until(
            () => until?.Invoke() == true || GameStore.InState("after_hands") || (GameStore.InState("in_hand") && GameStore.IsMyTurn()),
            "the player's turn",
            120
        );
        // Looks only at the end of the game, so the result is also true when the given condition
        // ended the wait.
        return !GameStore.InState("after_hands");
    }

    public void TakeTurn()
    {
        if (Scenes.Find(nameof(ConcanDeclarationPrompt)) is { IsActive: true })
        {
            Seen("asked for a concan");
            host.Click("No");
        }
        // If a card was already taken in this turn, a second draw would wait in vain.
        if (!Game.IStabbed())
            Draw();
        Seen("drawn");
        // Draw may have passed the turn because the deck was empty. Then there is nothing left to
        // do.
        if (!IsOn)
            return;
        Arrange();
        // Goes down only if the melds leave a card over, since the turn ends with throwing one.
        // With 14 cards in the hand, melds of 13 are laid down and melds of 14 are not.
        if (Game.CanGoDown() && Game.GetPossibleGroups().Sum(static meld => meld.Count) < GameStore.GetMyStack().Count)
            LayDown();
        // Asked anew after each card, because it changes both the hand and the melds and may end
        // the turn. More than one card must be held, so that one is left to burn.
        while (IsOn && GameStore.GetMyStack().Count > 1 && Game.WhyNotLayOff() is null && FindLayOff() is var (card, meld))
            LayOff(card, meld);
        if (IsOn)
            Burn();
    }

    static bool IsOn => GameStore.InState("in_hand") && GameStore.IsMyTurn();

    public void Draw()
    {
        // With an empty deck the same button that lays down melds passes the turn.
        if (GameStore.GetStack(MeldGame.Deck).Count == 0)
        {
            host.Click("GoDownButton");
            host.Until(() => !IsOn, "the others", Patience);
            return;
        }
        ClickOn(MeldGame.Deck);
        host.Until(() => Game.IStabbed(), "a card from the deck", Patience);
        // The store has the card before it has reached the hand on the screen, and a card in
        // flight cannot be clicked reliably.
        WaitForCards();
    }

    public void ClickOn(string stack) => host.Click(Camera.WorldToScreen(Scenes.Find(stack)!.Transform.Position));

    /// <summary>Puts the best melds of the hand side by side, each within one row.</summary>
    public void Arrange()
    {
        var hand = GameStore.GetMyStack().ToList();
        // Leads from a card back to its entry, whose id is needed for the move. It relies on each
        // value being in the hand only once, as ToDictionary throws on a repeated key.
        var entries = hand.ToDictionary(static card => new Card((int)card["val"]!));
        var melds = new MeldSearch(Game.Rules, longest: 5).FindBest([.. entries.Keys]).ToList();
        // A hand in one row gives 0. No meld then fits the upper row, and all of them are added
        // further down.
        var upper = MeldUIController.ins!.MyStackSortingController is { HasTwoRows: true } layout ? Math.Max(0, layout.upperRowCount) : 0;
        var loose = entries.Keys.Except(melds.SelectMany(static meld => meld)).ToList();
        var order = new List<Card>();
        foreach (var meld in melds.Where(meld => order.Count + meld.Length <= upper).ToArray())
        {
            // The filter ran for the whole list while the order was still empty, so the room has
            // to be checked again. With 7 places and melds of 4, 4 and 3, the first fills 4, the
            // second would need 8 and is left for the lower row, and the third makes 7. The copy
            // by ToArray lets the loop remove melds from the list.
            if (order.Count + meld.Length > upper)
                continue;
            order.AddRange(meld);
            melds.Remove(meld);
        }
        // Loose cards fill what is left of the upper row, so that the next meld starts in the
        // lower one.
        while (order.Count < upper && loose.Count > 0)
        {
            order.Add(loose[0]);
            loose.RemoveAt(0);
        }
        order.AddRange(melds.SelectMany(static meld => meld));
        order.AddRange(loose);
        // Goes from the first place to the last, so that the cards already in order lie before the
        // one being moved.
        for (var place = 0; place < order.Count; place++)
            Game.DropCard(
                new JObject
                {
                    ["id"] = entries[order[place]]["id"],
                    ["val"] = order[place].Value,
                    ["fromStack"] = MyHand,
                    ["toStack"] = MyHand,
                    ["index"] = place,
                }
            );
    }

    public void LayDown()
    {
        // Both counts are taken before the click: the cards to notice that some have left, the
        // melds because they are no longer found in the hand afterwards.
        var cards = GameStore.GetMyStack().Count;
        var melds = Game.GetPossibleGroups().Count;
        host.Seconds(0.3);
        Seen("can go down");
        host.Click("GoDownButton");
        // Some tables ask in a popup which melds to lay down, others lay them down at once. Either
        // ends the wait.
        host.Until(() => PopupsScheduler.ContainsPopup(GoDownPopUp.Id) || GameStore.GetMyStack().Count < cards, "the melds", Patience);
        if (PopupsScheduler.ContainsPopup(GoDownPopUp.Id))
        {
            host.Seconds(0.5);
            Seen("choice of melds");
            host.Click(Camera.WorldToScreen(Scenes.FindFirst<GoDownPopUp>()!.Object.Find("GoDown")!.Transform.Position));
        }
        host.Until(() => GameStore.GetMyStack().Count < cards, "the melds on the table", Patience);
        LaidDown += melds;
        host.Seconds(1);
        Seen("laid down");
    }

    /// <summary>A card that makes no meld in the hand, and one on the table that it fits to.</summary>
    (CardController Card, SceneObject Meld)? FindLayOff()
    {
        // Cards of a possible meld are held back for it, and so are wild cards below.
        var inMelds = Game.GetPossibleGroups().SelectMany(static meld => meld).Select(static card => (int)card["id"]!).ToHashSet();
        var melds = Scenes
            .FindAll<MeldStacker>()
            .Where(static stack => stack.Object.Tag == MeldRaycaster.MeldTag && GameStore.GetStack(stack.Object.Name).Count > 0)
            .ToList();
        foreach (var entry in GameStore.GetMyStack().Where(entry => !inMelds.Contains((int)entry["id"]!)))
        {
            var card = new Card((int)entry["val"]!);
            if (Game.Rules.IsWild(card))
                continue;
            foreach (var meld in melds.Where(static meld => MayAddTo(meld)))
            {
                // The rules answer null if the card does not fit. The first fit is taken, in the
                // order of the hand.
                if (Game.Rules.LayOff(CardsOf(meld.Object), card, 0) is not null)
                    return (CardsController.ins!.allCards[(int)entry["id"]!], meld.Object);
            }
        }
        return null;
    }

    /// <summary>Where partners' melds lie together, only to those.</summary>
    static bool MayAddTo(MeldStacker meld) =>
        meld.Object.Parent!.Get<SideNzoolStacksController>() is not { indexUI: 1 } || GameStore.GetGameModuleName() == "Banakil";

    public static List<Card> CardsOf(SceneObject meld) =>
        [.. GameStore.GetStack(meld.Name).Select(static card => new Card((int)card["val"]!))];

    /// <summary>Drags the card there. It ends where the bubble has shown it.</summary>
    public void LayOff(CardController card, SceneObject meld)
    {
        // Noted before the drag, because the meld is looked up again by its name afterwards.
        var (name, value) = (meld.Name, card.Value);
        WaitForCards();
        host.Press(VavaderPlayer.EdgeOf(card));
        host.Seconds(0.2);
        host.DragTo(Camera.WorldToScreen(meld.Transform.Position));
        host.Seconds(0.5);
        // Read while the card is still held, as the bubble belongs to the drag. Images that are no
        // card faces are left out.
        Sprite[] shown = [.. NzoolTooltip.ins!.Object.GetAllInChildren<Image>().Select(static image => image.Sprite!).Where(IsFace)];
        Seen("held over a meld");
        host.Release();
        host.Until(() => GameStore.IsMyTurn() || !GameStore.InState("in_hand"), "an answer", Patience);
        // The last cards may end the hand, and then there is no meld left to compare with.
        if (!GameStore.InState("in_hand"))
            return;
        Assert.Contains(new Card(value), CardsOf(Scenes.Find(name)!));
        // The order counts too: the meld must lie just as the bubble promised. If the bubble
        // showed no cards, only the presence of the card is checked.
        if (shown.Length > 0)
            Assert.Equal(shown, CardsOf(Scenes.Find(name)!).Select(static lying => FaceOf(lying.Value)));
        LaidOff++;
    }

    static Sprite FaceOf(int value) => Resources.Load<Sprite>(CardDesign.Current.MiniFace(value))!;

    /// <summary>
    /// Compares with the small faces of the values 0 to 107, which tells cards from the other
    /// pictures of the bubble.
    /// </summary>
    static bool IsFace(Sprite sprite) => Enumerable.Range(0, 108).Any(value => FaceOf(value) == sprite);

    /// <summary>Throws the last card, or the one that was taken from the fire.</summary>
    public void Burn()
    {
        var cards = GameStore.GetMyStack().Count;
        WaitForCards();
        var held = CardsInHand();
        // If the card taken from the table is no longer in the hand, this finds nothing and the
        // last card is thrown instead.
        var owed = Game.ITookFromTable() ? held.Find(static card => card.Value == (int?)GameStore.Read("card_took_from_table")) : null;
        VavaderPlayer.PlayCard(host, owed ?? held[^1], () => GameStore.GetMyStack().Count < cards || !GameStore.InState("in_hand"));
    }

    /// <summary>Until all cards of the hand lie in their places.</summary>
    public void WaitForCards() =>
        host.Until(
            () => CardsInHand() is var held && held.Count == GameStore.GetMyStack().Count && held.TrueForAll(VavaderPlayer.IsDealt),
            "the cards",
            Patience
        );

    /// <summary>
    /// Taken from the scene and not from the store. WaitForCards compares the two, and they differ
    /// while a card is on its way.
    /// </summary>
    static List<CardController> CardsInHand() => Scenes.Find("MyHand")!.GetAllInChildren<CardController>();
}
