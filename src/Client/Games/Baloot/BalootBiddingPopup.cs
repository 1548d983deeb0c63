using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.BalootBiddingPopup>("Prefabs/Popups/Games/Baloot/BalootHand")]
[assembly: Template<Quorzel.BalootBiddingPopup>("Prefabs/Popups/Games/Tito/TitoHand")]

namespace Quorzel;

/// <summary>Offers what may be said of the card that lies open, and afterwards of the stake.</summary>
sealed class BalootBiddingPopup : StateWidget, ITemplate
{
    const float CardWidth = 168, SmallCard = 96, SmallButton = 108;

    /// <summary>More reach down to the player's picture.</summary>
    const int BidsWithRoom = 6;

    const string ContractsNote = "BalootContractsHint", AshkalNote = "BalootAshkalHint";

    static readonly string[] raises = ["double", "three", "four", "qahwa", "closed", "open"];

    protected override string[] events { get; } = ["change:gs:all"];

    public required SceneObject bids { get; init; }
    public required SceneObject card { get; init; }
    public required Image face { get; init; }

    /// <summary>Explains the word where it is offered.</summary>
    public required SceneObject ashkal { get; init; }

    static string PossibleBids => $"hs.possible_bids.{GameStore.GetMyIndex()}";

    public static SceneObject Build()
    {
        var face = new Image { TakesRays = false };
        var bids = new SceneObject("Bids") { Components = { new LayoutElement() } };
        var card = new SceneObject("TurnedCard")
        {
            Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } },
            Children =
            {
                new SceneObject("Card") { Components = { face, new LayoutElement { PreferredWidth = CardWidth, PreferredHeight = CardButton.HeightOf(CardWidth) } } },
            },
        };
        var ashkal = FirstTimeNote.Build("baloot.hint.ashkal", AshkalNote);
        ashkal.ActiveSelf = false;
        return QuestionPopup.Build("BalootHand", "baloot.buy.title", new BalootBiddingPopup { bids = bids, card = card, face = face, ashkal = ashkal }, card, bids, FirstTimeNote.Build("baloot.hint.contracts", ContractsNote), ashkal);
    }

    /// <summary>Nothing is rebuilt under the player's finger as long as the same may be said.</summary>
    public override void Change()
    {
        if (GameStore.ReadOld(PossibleBids).ToText() != GameStore.Read(PossibleBids).ToText())
            Restore();
    }

    protected override void Restore() => SetAvailableBids([.. (GameStore.Read(PossibleBids) ?? new JArray()).Select(bid => bid.ToText())], "");

    /// <param name="chosenBid">What "closed" or "open" says more of.</param>
    void SetAvailableBids(List<string> options, string chosenBid)
    {
        CleanBids();
        foreach (var bid in options)
        {
            var button = new BalootBid(bid);
            button.Component.OnClick(() => Choose(bid, chosenBid));
            bids.Children.Add(button);
        }
        var isAshkalNew = options.Contains("ashkal") && FirstTimeNote.IsDue(AshkalNote);
        ashkal.SetActive(isAshkalNew);
        // The hand below has to be seen.
        var cardWidth = options.Count > BidsWithRoom || isAshkalNew || FirstTimeNote.IsDue(ContractsNote) ? SmallCard : CardWidth;
        var buttonHeight = options.Count > BidsWithRoom ? SmallButton : BalootBid.ButtonHeight;
        var size = face.Object.Get<LayoutElement>()!;
        (size.PreferredWidth, size.PreferredHeight) = (cardWidth, CardButton.HeightOf(cardWidth));
        PairedRows.Arrange(bids, bids.Children, TablePopup.Room, buttonHeight, Theme.Space.BetweenTargets);
        var isRaising = options.Exists(raises.Contains);
        Object.Find("Title")!.Get<LocalizedText>()!.Term = isRaising ? "baloot.raise.title" : "baloot.buy.title";
        var turned = isRaising ? null : GameStore.Read("stack_more_deck.contains_new")?.FirstOrDefault();
        card.SetActive(turned is not null);
        if (turned is not null)
            face.Sprite = CardsController.ins?.GetCardSprite((int)turned["val"]!, "");
    }

    void CleanBids() => bids.DestroyChildrenNow();

    void Choose(string bid, string chosenBid)
    {
        if (bid is "double" or "four" && GameStore.Read("buying_hash.sheryeh").ToText() == "hokm")
            SetAvailableBids(["closed", "open"], bid);
        else if (bid is "closed" or "open")
            Bid(chosenBid, bid);
        else
            Bid(bid, "");
    }

    void Bid(string bid, string type)
    {
        GameStore.UpdateGameState(new JObject { ["action"] = "bid", ["bid"] = bid, ["type"] = type });
        Object.SetActive(false);
    }
}
