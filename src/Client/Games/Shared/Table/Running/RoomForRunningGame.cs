using Newtonsoft.Json.Linq;

namespace Quorzel.RunningGamePopup;

/// <summary>The end of a list that scrolls. While the bar to the table is shown, what it covers can be moved up.</summary>
sealed class RoomForRunningGame : Component
{
    readonly LayoutElement room = new();

    /// <param name="below">How far above the bottom of the screen the list ends.</param>
    public static SceneObject Build(float below = 0)
    {
        var end = new RoomForRunningGame { room = { MinHeight = RunningGamePopupRenderer.Top - below } };
        return new("RoomForRunningGame") { Components = { end.room, end } };
    }

    protected override void WhenEnabled() => UniduxWrapper.SubscribeToField(this, state => state.GetState<GameListState>().currentGame, Show);

    void Show(JToken? game) => room.IgnoresLayout = !((long?)game?["id"] > 0);
}
