using System.Numerics;

[assembly: Template<Quorzel.SolitaireTable>("Scenes/Games/Solitaire")]
[assembly: Template<Quorzel.SpiderSolitaireTable>("Scenes/Games/SpiderSolitaire")]

namespace Quorzel;

/// <summary>Stacks of the player's own cards, and both players above them.</summary>
static class PatienceTable
{
    const float AboveEdge = 72;

    /// <summary>The lower edge of the cloth.</summary>
    static float Bottom => TableLayout.Between(-650, -900);

    public static SceneObject Build(string name, GameRaycastController touch, Vector2 deck, params IEnumerable<SceneObject> stacks)
    {
        var pool = CardTable.Pool();
        pool.Transform.LocalPosition = CardTable.At(deck);
        var cards = CardTable.World("Cards", [pool, .. stacks]);
        cards.Components.Add(touch);
        var controller = new SolitaireUIController();
        var strip = RaceStrip.Build(controller);
        var hint = PlayCardHint.Build($"ingame.{StringHelpers.ToUnderScore(name)}.hint", name + "Hint", static () =>
            FinishGameButton.IsRacing
        );
        // Below the columns, which are short while it is needed.
        hint.Transform.AnchoredPosition = new(0, Bottom + AboveEdge);
        var table = SeatedTable.Build(name, cards, controller, strip, hint);
        if (!GameStore.IsArena())
            return table;
        // Its players stand in a row of their own. Only what the player says still appears at the seat.
        strip.ActiveSelf = false;
        foreach (
            var part in new[] { controller.player0!, controller.player0Playing! }
                .SelectMany(seat => seat.Children)
                .Where(part => part.Name != "PhraseParent")
        )
            part.Transform.LocalScale = default;
        table.Children.Add(ArenaHost.Current.Build());
        return table;
    }

    /// <param name="place">Of its first card.</param>
    /// <param name="picture">What is seen while no card lies there; empty for nothing.</param>
    public static SceneObject Stack<TStacker>(
        string name,
        Vector2 place,
        float cardWidth,
        StackSortingController layout,
        string picture,
        Func<SpriteRenderer, TStacker> make
    )
        where TStacker : PatienceStacker
    {
        var scale = CardTable.ScaleFor(cardWidth);
        var size = CardDesign.Current.Size * scale;
        var indicator = new SpriteRenderer
        {
            Sprite = Resources.Load<Sprite>("Solitaire/target"),
            Size = size,
            SortingLayer = SortingLayer.InGame,
        };
        layout.cardScale = scale;
        // A column takes cards wherever they are held above it.
        var isColumn = layout.stackType is StacksType.VerticalTopFixed or StacksType.SpiderTableauStack;
        layout.room = isColumn ? (place.Y - Bottom) / TableLayout.UnitsInWorld - size.Y / 2 : float.PositiveInfinity;
        var height = isColumn ? (place.Y - Bottom) / TableLayout.UnitsInWorld + size.Y / 2 : size.Y;
        var stack = new SceneObject(name)
        {
            Tag = SolitaireStacks.Tag,
            Layer = CardTable.StackLayer,
            Transform = { LocalPosition = CardTable.At(place) },
            Components =
            {
                new BoxCollider { Size = new(size.X, height), Offset = new(0, (size.Y - height) / 2) },
                new StackMarkerBounds(),
                layout,
                make(indicator),
            },
        };
        var holder = new SceneObject("Place") { Transform = { LocalPosition = CardTable.At(place) } };
        if (picture != "")
            holder.Components.Add(
                new SpriteRenderer
                {
                    Sprite = Resources.Load<Sprite>(picture),
                    Size = size,
                    SortingLayer = SortingLayer.InGame,
                }
            );
        return new SceneObject(name)
        {
            Children =
            {
                holder,
                stack,
                new SceneObject("Indicator") { ActiveSelf = false, Components = { indicator } },
            },
        };
    }
}

abstract class SolitaireTable : ITemplate
{
    const float Width = 132,
        Step = 142.7f;

    static float Top => TableLayout.Between(388, 679) - RaceModule.Lower;

    static float Columns => TableLayout.Between(191, 437) - RaceModule.Lower;

    static float Open => TableLayout.Between(55, 72);

    static float Closed => TableLayout.Between(22, 37);

    public static SceneObject Build()
    {
        var stacks = new List<SceneObject>();
        for (var i = 0; i < 4; i++)
        {
            stacks.Add(
                PatienceTable.Stack(
                    $"foundation_{i}",
                    At(i, Top),
                    Width,
                    new() { stackType = StacksType.FoundationStack },
                    "Solitaire/foundation",
                    static indicator => new SolitaireFoundationStacker { indicator = indicator }
                )
            );
        }
        for (var i = 0; i < 7; i++)
        {
            stacks.Add(
                PatienceTable.Stack(
                    $"tableau_{i}",
                    At(i, Columns),
                    Width,
                    new()
                    {
                        stackType = StacksType.VerticalTopFixed,
                        spacing = Open / TableLayout.UnitsInWorld,
                        closedSpacing = Closed / TableLayout.UnitsInWorld,
                    },
                    "Solitaire/place",
                    static indicator => new SolitaireTableauStacker { indicator = indicator }
                )
            );
        }
        var waste = PatienceTable.Stack(
            "waste",
            At(4.65f, Top),
            Width,
            new() { stackType = StacksType.HorizontaLeft, spacing = -82 / TableLayout.UnitsInWorld },
            "",
            static indicator => new SolitaireWasteStacker { indicator = indicator }
        );
        waste.Children[1].Get<BoxCollider>()!.Size = new Vector2(Width + 100, Width * 1.4f) / TableLayout.UnitsInWorld;
        return PatienceTable.Build(
            "Solitaire",
            new SolitaireRaycastController(),
            At(6, Top),
            [.. stacks, waste, SolitaireTalonPile.Build(At(6, Top), Width)]
        );
    }

    static Vector2 At(float column, float y) => new((column - 3) * Step, y);
}

abstract class SpiderSolitaireTable : ITemplate
{
    const float Width = 93,
        Step = 101,
        SuitWidth = 67,
        SuitStep = 74;

    static float Top => TableLayout.Between(416, 706);

    static float Columns => TableLayout.Between(272, 519);

    static float Open => TableLayout.Between(38, 58);

    static float Closed => TableLayout.Between(16, 26);

    public static SceneObject Build()
    {
        var stacks = new List<SceneObject>();
        for (var i = 0; i < 8; i++)
        {
            stacks.Add(
                PatienceTable.Stack(
                    $"foundation_{i}",
                    new(-466 + i * SuitStep, Top),
                    SuitWidth,
                    new() { stackType = StacksType.SpiderFoundationStack },
                    "Solitaire/place",
                    static indicator => new SpiderSolitaireFoundationStacker { indicator = indicator }
                )
            );
        }
        var spacing = Open / TableLayout.UnitsInWorld;
        for (var i = 0; i < 10; i++)
        {
            stacks.Add(
                PatienceTable.Stack(
                    $"tableau_{i}",
                    new((i - 4.5f) * Step, Columns),
                    Width,
                    new()
                    {
                        stackType = StacksType.SpiderTableauStack,
                        spacing = spacing,
                        closedSpacing = Closed / TableLayout.UnitsInWorld,
                    },
                    "Solitaire/place",
                    indicator => new SpiderSolitaireTableauStacker { indicator = indicator, Spacing = spacing }
                )
            );
        }
        var deck = new Vector2(4.5f * Step, Top);
        return PatienceTable.Build(
            "SpiderSolitaire",
            new SpiderSolitaireRaycastController(),
            deck,
            [.. stacks, SpiderSolitaireStockpile.Build(deck, Width)]
        );
    }
}
