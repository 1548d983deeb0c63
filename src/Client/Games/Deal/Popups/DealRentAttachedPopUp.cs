using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.DealRentAttachedPopUp>("Prefabs/Popups/Games/ZevizOvev/RentAttachedPopup")]
[assembly: Template<Quorzel.DealRentAttachedPopUp>("Prefabs/Popups/Games/VororeroVizo/RentAttachedPopup")]
[assembly: Template<Quorzel.DealRentAttachedPopUp>("Prefabs/Popups/Games/ZodadaDeal/RentAttachedPopup")]

namespace Quorzel;

/// <summary>Cards that may go along with a payment. Each is a move of its own.</summary>
sealed class DealRentAttachedPopUp : Component, ITemplate
{
    readonly List<DealCell> cells = [];
    JObject opts = [];

    /// <summary>Moves that are left after the card itself.</summary>
    int currentTurn;

    public required SceneObject cards { get; init; }
    public required GenericButton yesButton { get; init; }

    public static SceneObject Build()
    {
        var grid = ReadingGrid.Of(2, new(225, 297), Theme.Space.BetweenTargets);
        grid.Alignment = Alignment.UpperCenter;
        var popup = new DealRentAttachedPopUp
        {
            cards = new SceneObject("Cards") { Components = { grid } },
            yesButton = DealPopup.Button("Yes", "deal.attach", Theme.Buttons.Green),
        };
        var no = DealPopup.Button("No", "deal.play_alone", Theme.Buttons.Outline);
        popup.yesButton.Clicked.AddListener(() => popup.Send(isConfirmed: true));
        no.Clicked.AddListener(() => popup.Send(isConfirmed: false));
        // The card stays in the hand.
        no.Components.Add(new ClosedByBackKey { Close = () => popup.Object.SetActive(false) });
        return DealPopup.Build(
            "RentAttachedPopup",
            popup,
            DealPopup.Narrow + 40,
            TablePopup.Title("zodadadeal.popup.rent.add_what_you_want"),
            popup.cards,
            popup.yesButton,
            no
        );
    }

    /// <param name="opt">The move to be sent.</param>
    public void Enable(JObject opt, bool isRent)
    {
        opts = opt;
        currentTurn = DealHand.MovesLeft - 1;
        Reset();
        var isForced = DealGame.Current.Rules.ForcesPayments;
        var doubles = isRent ? DealHand.All("double_the_rent").Take(isForced ? 1 : Math.Min(2, currentTurn)) : [];
        var forces = isForced ? DealHand.All("force_to_pay").Take(1) : [];
        foreach (var card in doubles.Concat(forces))
        {
            var cell = new DealCell((int)card["val"]!, isSmall: false, isOffered: true);
            cell.Button.Clicked.AddListener(() => SelectCard(cell));
            cells.Add(cell);
            cards.Children.Add(cell);
        }
        yesButton.Interactable = false;
        Layouts.Mark(Transform);
    }

    /// <summary>With too few moves for all, the one chosen last counts.</summary>
    public void SelectCard(DealCell chosen)
    {
        chosen.IsChosen = !chosen.IsChosen;
        if (cells.Count(cell => cell.IsChosen) > currentTurn)
            cells.First(cell => cell.IsChosen && cell != chosen).IsChosen = false;
        yesButton.Interactable = cells.Exists(cell => cell.IsChosen);
    }

    public void Send(bool isConfirmed)
    {
        int Chosen(string name) => cells.Count(cell => cell.IsChosen && DealGame.Current.List[cell.Value].Name == name);
        if (isConfirmed && DealGame.Current.Rules.ForcesPayments)
            (opts["doubled"], opts["force_to_pay"]) = (Chosen("double_the_rent") > 0, Chosen("force_to_pay") > 0);
        else if (isConfirmed)
            opts["doubled"] = Chosen("double_the_rent");
        Object.SetActive(false);
        DealMoves.MoveCards(opts);
    }

    protected override void WhenDisabled() => Reset();

    void Reset()
    {
        DealGroups.Clear(cards);
        cells.Clear();
    }
}
