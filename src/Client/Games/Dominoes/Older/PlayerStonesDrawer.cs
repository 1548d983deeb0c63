using System.Numerics;
using Quorzel.Interface;

namespace Quorzel.Games.Dominoes;

/// <summary>The player's own tiles on the older table. Seven are seen at a time; two buttons show the others.</summary>
sealed class PlayerStonesDrawer
{
    const int Window = 7,
        Order = 13;
    const float TileWidth = 122,
        Step = 134,
        ButtonsAt = 480,
        ButtonsAbove = 190;

    readonly List<StoneController> stones = [];
    int from;

    public required IconButton LeftButton { get; init; }
    public required IconButton RightButton { get; init; }

    static Vector2 Middle => TableLayout.Current.Hand.Area.Middle;

    public static PlayerStonesDrawer Build()
    {
        var drawer = new PlayerStonesDrawer
        {
            LeftButton = Button("StonesLeft", "arrow-left", -1),
            RightButton = Button("StonesRight", "arrow-right", 1),
        };
        drawer.LeftButton.Clicked.AddListener(() => drawer.Scroll(-Window));
        drawer.RightButton.Clicked.AddListener(() => drawer.Scroll(Window));
        return drawer;
    }

    public bool Contains(StoneController stone) => stones.Contains(stone);

    /// <summary>Those that are new lie at the end, where they are seen.</summary>
    public void Hold(IReadOnlyList<StoneController> held)
    {
        var hasMore = held.Count > stones.Count;
        stones.RemoveAll(stone => !held.Contains(stone));
        stones.AddRange(held.Except(stones).ToArray());
        if (hasMore)
            from = stones.Count;
        Sort();
    }

    public void Let(StoneController stone)
    {
        stones.Remove(stone);
        Sort();
    }

    public void Beckon()
    {
        foreach (var stone in stones)
            stone.tile.Beckon();
    }

    /// <returns>Whether any of them can be laid.</returns>
    public bool MarkValid(bool isMyTurn)
    {
        var highest = stones.Select(stone => stone.Face!.Value).Where(face => face.IsDouble).OrderBy(face => face.High).LastOrDefault();
        foreach (var stone in stones)
            stone.tile.Allow(isMyTurn && DominoesHelper.CanLay(stone.Face!.Value, highest));
        var valid = stones.Where(stone => stone.tile.IsValidPlay).ToArray();
        if (stones.Count > Window && valid.Length > 0)
        {
            // What can be laid comes into view.
            stones.RemoveAll(valid.Contains);
            stones.AddRange(valid);
            from = stones.Count;
            Sort();
        }
        return valid.Length > 0;
    }

    public void Sort()
    {
        from = Math.Clamp(from, 0, Math.Max(0, stones.Count - Window));
        var seen = Math.Min(stones.Count, Window);
        for (var i = 0; i < stones.Count; i++)
        {
            var isSeen = i >= from && i < from + Window;
            stones[i].Object.SetActive(isSeen);
            if (isSeen)
                stones[i]
                    .MoveStone(
                        (Middle + new Vector2((i - from - (seen - 1) / 2f) * Step, 0)) / TableLayout.UnitsInWorld,
                        TileWidth / TableLayout.UnitsInWorld,
                        Order
                    );
        }
        LeftButton.Object.SetActive(from > 0);
        RightButton.Object.SetActive(from + Window < stones.Count);
    }

    void Scroll(int by)
    {
        from += by;
        Sort();
    }

    static IconButton Button(string name, string icon, int side) =>
        new(name, icon)
        {
            Object = { ActiveSelf = false },
            Transform = { AnchoredPosition = Middle + new Vector2(side * ButtonsAt, ButtonsAbove) },
        };
}
