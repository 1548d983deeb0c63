using Quorzel.Interface;

namespace Quorzel;

/// <summary>Marks the seat whose kingdom is played.</summary>
sealed class TrixKingdomUI : StateWidget
{
    const float Size = 64;

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:dealer", "change:gs:current_hand"];

    /// <summary>The screen seat.</summary>
    public int uiIndex { get; init; }

    public required SceneObject kingdomUI { get; init; }

    public static SceneObject Build(int screenSeat)
    {
        var badge = new Artwork("Marks/kingdom", Size) { Object = { ActiveSelf = false } };
        return new SceneObject("Kingdom")
        {
            Components =
            {
                new TrixKingdomUI { uiIndex = screenSeat, kingdomUI = badge },
            },
            Children = { badge },
        };
    }

    public override void Change()
    {
        var seat = GameStore.Exists("num_players") ? GameStore.MapIndexToRealIndex(uiIndex) : -1;
        kingdomUI.SetActive(seat != -1 && GameStore.gameModule?.PlayerHandInfo(seat)?["hand_info"].ToText() is { Length: > 0 });
    }
}
