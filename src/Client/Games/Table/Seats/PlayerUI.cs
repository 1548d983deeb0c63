namespace Quorzel;

/// <summary>A seat as it is seen. Whatever belongs to it lies below and asks it which one it is.</summary>
public sealed partial class PlayerUI : Component
{
    int index;

    /// <summary>The screen seat.</summary>
    public int Index
    {
        get => index;
        init => index = value;
    }

    /// <summary>A whole seat, for the templates of games.</summary>
    public static SceneObject Seat(int screenSeat) => new($"Player{screenSeat}") { Components = { new PlayerUI { Index = screenSeat } } };

    public void SetIndex(int realIndex)
    {
        index = GameStore.MapIndexToUIIndex(realIndex);
        Change();
    }

    public void Change() => NotYet.Say("Drawing seats");
}
