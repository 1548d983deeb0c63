using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>The cards of a set and what it earns, beside the set that was pressed. It goes by itself.</summary>
sealed class DealToolTip : Component
{
    const float Lasts = 2.5f,
        Width = 560,
        Card = 112,
        FromSet = 250,
        Margin = 16;

    public required SceneObject cards { get; init; }
    public required SceneObject rents { get; init; }
    public required LocalizedText hint { get; init; }

    public static SceneObject Build(out DealToolTip tip)
    {
        var hint = new Words("Hint", Theme.Caption1, Theme.Mist, wraps: true) { Term = "deal.recolour" };
        var grid = ReadingGrid.Of(4, new(Card), 8);
        grid.Alignment = Alignment.UpperCenter;
        tip = new DealToolTip
        {
            cards = new SceneObject("ToolTipCards") { Components = { grid } },
            rents = new Column("ToolTipRents") { ExpandsWidth = true },
            hint = hint.Component,
        };
        var panel = new Column("ToolTip", Theme.Space.BetweenTargets)
        {
            Object = { ActiveSelf = false },
            Transform = { Size = new(Width, 0) },
            Padding = new(Theme.Space.BetweenBlocks),
            ExpandsWidth = true,
            Components =
            {
                Theme.Popup.Image(Theme.Radius.Panel),
                new ContentFitter { Height = Fit.Preferred },
                tip,
                new ClosedByBackKey { Close = tip.Disable },
            },
            Children = { tip.cards, tip.rents, hint },
        };
        return panel;
    }

    public void ShowToolTip(DealSetTile tile)
    {
        CancelCalls(Disable);
        Reset();
        var set = tile.Set;
        var mayRecolour = set.IsMine && DealGameUI.Instance is { IsMyTurn: true } && DealHand.MovesLeft > 0 && !set.IsLocked;
        foreach (var card in set.Cards)
        {
            var isWild = mayRecolour && DealHand.FaceOf(card)!.IsWild;
            var cell = new DealCell((int)card["val"]!, isSmall: true, isOffered: isWild);
            cell.Plain();
            cell.Button.Clicked.AddListener(() => Recolour(set, card));
            cards.Children.Add(cell);
        }
        hint.Object.SetActive(mayRecolour && set.Properties.Exists(face => face.IsWild));
        rents.Children.Add(new Words("Name", Theme.Caption1, Theme.Mist) { Term = "deal.card.rent" });
        rents.Children.Add(new DealRentLadder(set.Color));
        Object.SetActive(true);
        Place(tile.Transform);
        CallLater(Disable, Lasts);
    }

    public void Disable() => Object.SetActive(false);

    /// <summary>A press anywhere else closes it.</summary>
    protected override void Step()
    {
        if (
            Pointer.WentDown
            && !HitTest
                .All(Pointer.Position)
                .Exists(hit =>
                    hit.Object == Object
                    || hit.Object.GetInParents<DealToolTip>() == this
                    || hit.Object.GetInParents<DealSetTile>() is not null
                )
        )
            Disable();
    }

    protected override void WhenDisabled() => Reset();

    void Recolour(DealSet set, JToken card)
    {
        if (!GameStore.IsMyTurn())
            return;
        Disable();
        DealGameUI.Instance?.ChooseColor(
            new()
            {
                ["old_color"] = set.Color,
                ["id"] = card["id"],
                ["val"] = card["val"],
            },
            changeByPlayer: true
        );
    }

    /// <summary>Above the own sets, below those at the far end, and towards the middle from the sides.</summary>
    void Place(Transform set)
    {
        var at = Transform.Parent!.ToLocal(set.Position);
        var reach = (TableLayout.Current.Screen.X - Width) / 2 - Margin;
        var place = new Vector2(Math.Clamp(at.X, -reach, reach), at.Y + (at.Y > 500 ? -FromSet : FromSet));
        Transform.AnchoredPosition = place;
    }

    void Reset()
    {
        DealGroups.Clear(cards);
        DealGroups.Clear(rents);
    }
}
