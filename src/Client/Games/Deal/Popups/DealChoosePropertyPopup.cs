using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.DealChoosePropertyPopup>("Prefabs/Popups/Games/ZevizOvev/ChoosePropertyPopup")]
[assembly: Template<Quorzel.DealChoosePropertyPopup>("Prefabs/Popups/Games/VororeroVizo/ChoosePropertyPopup")]
[assembly: Template<Quorzel.DealChoosePropertyPopup>("Prefabs/Popups/Games/ZodadaDeal/ChoosePropertyPopup")]

namespace Quorzel;

/// <summary>One card of the set that the player has picked on the table, with the rents of its colours.</summary>
sealed class DealChoosePropertyPopup : Component, ITemplate
{
    const float CardHeight = 300;

    public required SceneObject cards { get; init; }
    public required SceneObject rents { get; init; }

    public static SceneObject Build()
    {
        var grid = ReadingGrid.Of(
            3,
            new(CardHeight * CardDesign.Current.Size.X / CardDesign.Current.Size.Y, CardHeight),
            Theme.Space.BetweenTargets
        );
        grid.Alignment = Alignment.UpperCenter;
        var popup = new DealChoosePropertyPopup
        {
            cards = new SceneObject("Cards") { Components = { grid } },
            rents = new Column("Rents", Theme.Space.BetweenTargets) { ExpandsWidth = true },
        };
        var close = DealPopup.Back(term: "deal.other_set");
        close.Clicked.AddListener(popup.ClosePopUp);
        return DealPopup.Build(
            "ChoosePropertyPopup",
            popup,
            DealPopup.SixCards,
            TablePopup.Title("deal.choose_property"),
            popup.cards,
            popup.rents,
            close
        );
    }

    /// <param name="owner">The real seat.</param>
    /// <param name="offered">Entries of the state.</param>
    public void Enable(int owner, IReadOnlyList<JToken> offered)
    {
        Reset();
        foreach (var card in offered)
        {
            var cell = new DealCell((int)card["val"]!, isSmall: false, isOffered: true);
            cell.Object.Name = "CardImage";
            cell.Plain();
            cell.Button.Clicked.AddListener(() =>
            {
                ClosePopUp();
                DealGameUI.Instance?.PickCard(owner, card);
            });
            cards.Children.Add(cell);
        }
        foreach (
            var color in offered
                .Select(card => DealHand.FaceOf(card)!)
                .Where(face => !face.IsJoker)
                .SelectMany(face => face.Color)
                .Distinct()
        )
            rents.Children.Add(new DealRentLadder(color));
        Layouts.Mark(Transform);
    }

    public void ClosePopUp() => Object.SetActive(false);

    protected override void WhenDisabled() => Reset();

    void Reset()
    {
        DealGroups.Clear(cards);
        DealGroups.Clear(rents);
    }
}
