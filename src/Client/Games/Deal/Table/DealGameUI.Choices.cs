using Newtonsoft.Json.Linq;

namespace Quorzel;

// What the player picks on the table: a player, a set, and one of its cards.
public sealed partial class DealGameUI
{
    DealChoice? choice;

    /// <summary>What a swap takes, once that is known.</summary>
    (int Owner, JToken Card)? taken;

    /// <summary>Of the screen seats; the player's own first.</summary>
    internal DealPropertyArea[] Areas { get; init; } = [];

    /// <summary>Lies over the table while the player picks something, and what he can pick lies above it.</summary>
    public required SceneObject Cover { get; init; }
    public required Canvas[] Sets { get; init; }
    public Canvas Seats { get; set; } = null!;
    public required Canvas OwnSeat { get; init; }

    /// <summary>By screen seat.</summary>
    public required SceneObject?[] Picks { get; init; }

    public required SceneObject Banner { get; init; }
    public required LocalizedText actionMessage { get; init; }
    public required Image PlayedCard { get; init; }

    /// <summary>Says how a card comes back that was not sent yet.</summary>
    public required SceneObject TakeBack { get; init; }

    internal DealToolTip ToolTip { get; init; } = null!;

    /// <summary>A press on a set: picks it, or tells about it.</summary>
    internal void PickSet(DealSetTile tile)
    {
        if (choice is null)
            ToolTip.ShowToolTip(tile);
        else if (choice.MayPickSet(tile.Set))
            choice.SetPicked(tile.Set);
        else
            Cancel();
    }

    public void PickPlayer(int seat) => Answer(new() { ["action"] = "choose_player", ["chosen_player"] = seat });

    /// <summary>A building goes onto one of the player's complete sets.</summary>
    /// <param name="isCopy">A copying card stands for it.</param>
    public void PromptForBuilding(int value, bool isCopy = false) =>
        Begin(
            new()
            {
                Term = Term("choose_set"),
                Card = value,
                CanCancel = true,
                MayPickSet = set => DealPlays.MayChoose(DealGame.Current.List[value].Name, set),
                SetPicked = set =>
                {
                    EndChoice();
                    DealMoves.PlaceBuilding(value, set.Color, isCopy);
                },
            }
        );

    /// <summary>Rent is charged for one of the player's sets.</summary>
    /// <param name="move">"val" and "toStack".</param>
    public void PromptForRentColorSet(JObject move)
    {
        var rent = DealGame.Current.List[(int)move["val"]!];
        Begin(
            new()
            {
                Term = Term("choose_set"),
                Card = (int)move["val"]!,
                CanCancel = true,
                ShowsRents = true,
                MayPickSet = set => set.IsMine && set.MayCharge(rent),
                SetPicked = set =>
                {
                    EndChoice();
                    move["color"] = set.Color;
                    if ((DealHand.Has("double_the_rent") || DealHand.Has("force_to_pay")) && DealHand.MovesLeft >= 2)
                        ConfirmationPopUp(move, isRent: true);
                    else
                        DealMoves.ChargeRent(move);
                },
            }
        );
    }

    /// <summary>One of the cards of a set that was picked.</summary>
    public void PickCard(int owner, JToken card)
    {
        var (action, triple) = (OriginalAction, DealMoves.CardToJArray(card));
        switch (action)
        {
            case "take_property_from_all":
                Answer(new() { ["action"] = "accept_action", ["chosen_property"] = triple });
                break;
            case "force_deal" when taken is null:
                taken = (owner, card);
                Begin(
                    new()
                    {
                        Term = Term("give_property"),
                        Card = (int)InAction["original_card"]!,
                        MayPickSet = set => DealPlays.MayChoose(action, set, isGiving: true),
                        SetPicked = ShowChoosePropertyPopup,
                    }
                );
                break;
            case "force_deal":
                var (from, wanted) = taken.Value;
                AnswerWithColor(
                    wanted,
                    new()
                    {
                        ["action"] = "choose_property",
                        ["card"] = InAction["original_card"],
                        ["chosen_player"] = from,
                        ["chosen_property"] = DealMoves.CardToJArray(wanted),
                        ["my_property"] = triple,
                    }
                );
                break;
            case "buy_property":
                CreatePopup<DealPaymentPopUp>("PaymentPopUp").Enable(new(owner, card));
                break;
            default:
                AnswerWithColor(
                    card,
                    new()
                    {
                        ["action"] = "choose_property",
                        ["chosen_player"] = owner,
                        ["chosen_property"] = triple,
                    }
                );
                break;
        }
    }

    /// <summary>Buys a property with these cards of the bank.</summary>
    public void SendPayment(int owner, JToken card, JArray money) =>
        Answer(
            new()
            {
                ["action"] = "choose_property",
                ["chosen_property"] = DealMoves.CardToJArray(card),
                ["bank_cards"] = money,
                ["chosen_player"] = owner,
            }
        );

    /// <summary>Sends what the table asked for.</summary>
    public void Answer(JObject action)
    {
        EndChoice();
        DealMoves.Send(action);
    }

    /// <summary>Shows which sets and players can be picked now.</summary>
    internal void MarkChoices()
    {
        foreach (var tile in Areas.SelectMany(area => area.Sets))
        {
            var mayPick = choice?.MayPickSet(tile.Set) == true;
            tile.Cover.SetActive(choice is not null && !mayPick);
            if (mayPick && choice!.ShowsRents)
                tile.ShowPrice(tile.Set.Rent);
            else
                tile.HidePrice();
        }
        for (var seat = 0; seat < Picks.Length; seat++)
            SetActive(
                Picks[seat],
                choice is not null && GameStore.MapIndexToRealIndex(seat) is >= 0 and var real && choice.MayPickPlayer(real)
            );
    }

    public void Cancel()
    {
        if (choice is { CanCancel: true })
            EndChoice();
    }

    /// <summary>Properties that others may take are given up one by one.</summary>
    internal void AskForGift() =>
        Begin(
            new()
            {
                Term = Term("take_property_from_all"),
                Card = (int)InAction["original_card"]!,
                MayPickSet = set => DealPlays.MayChoose("take_property_from_all", set),
                SetPicked = ShowChoosePropertyPopup,
            }
        );

    /// <summary>Takes a player's sets out of the dark, with what is told of them, or puts them back.</summary>
    internal void Lift(DealPropertyArea? area, SortingLayer layer)
    {
        if (area != null)
            Sets[area.playerID].SortingLayer = Told.SortingLayer = layer;
    }

    void AskForPlayer()
    {
        int[] others =
        [
            .. OriginalAction == "take_random_card"
                ? DealPlays.WithCards()
                : Enumerable.Range(0, GameStore.GetNumPlayers()).Where(static seat => seat != Me),
        ];
        if (others.Length == 1)
            PickPlayer(others[0]);
        else
            Begin(
                new()
                {
                    Term = Term("choose_player"),
                    Card = (int)InAction["original_card"]!,
                    MayPickPlayer = others.Contains,
                }
            );
    }

    void AskForProperty()
    {
        var action = OriginalAction;
        taken = null;
        Begin(
            new()
            {
                Term = Term(action),
                Card = (int)InAction["original_card"]!,
                MayPickSet = set => DealPlays.MayChoose(action, set),
                SetPicked = action is "deal_breaker" or "lock_assets_plus"
                    ? set =>
                        Answer(
                            new()
                            {
                                ["action"] = "choose_property",
                                ["chosen_player"] = set.Owner,
                                ["color"] = set.Color,
                            }
                        )
                    : ShowChoosePropertyPopup,
            }
        );
    }

    /// <summary>Of a wild property that is taken some games ask the colour.</summary>
    void AnswerWithColor(JToken card, JObject action)
    {
        if (Rules.AsksColourOfTaken && DealHand.FaceOf(card)!.IsWild)
            ChooseColor(action, changeByPlayer: false);
        else
            Answer(action);
    }

    void ShowChoosePropertyPopup(DealSet set)
    {
        var offered = set.Cards.Where(card => DealPlays.MayTake(OriginalAction, DealHand.FaceOf(card)!)).ToList();
        if (offered.Count == 1)
            PickCard(set.Owner, offered[0]);
        else
            CreatePopup<DealChoosePropertyPopup>("ChoosePropertyPopup").Enable(set.Owner, offered);
    }

    void Begin(DealChoice begun)
    {
        choice = begun;
        Notice.Hide();
        TakeBack.SetActive(begun.CanCancel);
        actionMessage.Term = begun.Term;
        PlayedCard.Sprite = Resources.Load<Sprite>(CardDesign.Current.Face(begun.Card, isClassic: false));
        Dim(SortingLayer.InGameTemp);
    }

    void EndChoice()
    {
        if (choice is null)
            return;
        (choice, taken) = (null, null);
        Dim(SortingLayer.InGame);
    }

    /// <summary>Lifts what may be picked above the cover, or puts it back.</summary>
    void Dim(SortingLayer layer)
    {
        var isDim = layer == SortingLayer.InGameTemp;
        Cover.SetActive(isDim);
        Banner.SetActive(isDim);
        OwnSeat.SortingLayer = layer;
        var picksPlayer =
            isDim
            && Picks.Where((_, seat) => GameStore.MapIndexToRealIndex(seat) is >= 0 and var real && choice!.MayPickPlayer(real)).Any();
        Seats.SortingLayer = picksPlayer ? layer : SortingLayer.InGame;
        foreach (var canvas in Sets)
            canvas.SortingLayer = picksPlayer ? SortingLayer.InGame : layer;
        MarkChoices();
    }

    static string Term(string action) => DealGame.Current.ActionTerms + action;
}
