using System.Numerics;

namespace Quorzel.Games.Dominoes;

/// <summary>The tiles that were not dealt, on the older table: at its side, and before the player when he has to draw.</summary>
sealed class StonesBoneyardDrawer
{
    const int InRow = 7,
        Order = 11,
        OrderBeforeAll = 40;
    const float StepX = 1.16f,
        StepY = 2.24f,
        Small = 0.2f,
        Large = 1.04f;

    static Vector2 Aside => new Vector2(TableLayout.Between(300, 229), TableLayout.Between(-150, -239)) / TableLayout.UnitsInWorld;

    List<StoneController> stones = [];
    int taken = -1;

    public required SceneObject Tray { get; init; }

    public bool IsOpen { get; private set; }

    public static StonesBoneyardDrawer Build()
    {
        var picture = new SpriteRenderer
        {
            Sprite = Resources.Load<Sprite>("Dominoes/boneyard-tray"),
            Size = new(InRow * StepX + 0.3f, 2 * StepY + 0.2f),
            SortingLayer = SortingLayer.InGame,
            SortingOrder = Order - 1,
        };
        return new()
        {
            Tray = new SceneObject("BoneyardTray") { ActiveSelf = false, Components = { picture } },
        };
    }

    public bool Contains(StoneController stone) => stones.Contains(stone);

    public void Hold(List<StoneController> held)
    {
        if (!held.Exists(stone => stone.id == taken))
            taken = -1;
        stones = held;
        Sort();
    }

    public void Enable(bool value)
    {
        if (IsOpen == value)
            return;
        IsOpen = value;
        if (value)
            DominoesHelper.PlaySound("boneyard_popup_0");
        Sort();
    }

    /// <summary>Only one until the server has answered.</summary>
    public void TakeStone(StoneController stone)
    {
        if (!IsOpen || taken != -1)
            return;
        taken = stone.id;
        DominoesActions.DrawTile(stone.id);
    }

    void Sort()
    {
        var (scale, middle, order) = IsOpen
            ? (Large, TableLayout.Current.Cloth.Middle / TableLayout.UnitsInWorld, OrderBeforeAll)
            : (Small, Aside, Order);
        Tray.SetActive(stones.Count > 0);
        Tray.Transform.LocalPosition = new(middle, 0);
        Tray.Transform.LocalScale = new(scale);
        Tray.Get<SpriteRenderer>()!.SortingOrder = order - 1;
        for (var i = 0; i < stones.Count; i++)
        {
            stones[i].tile.Show(new PlayerTile(stones[i].id, null));
            stones[i]
                .MoveStone(middle + scale * new Vector2((i % InRow - (InRow - 1) / 2f) * StepX, (0.5f - i / InRow) * StepY), scale, order);
        }
    }
}
