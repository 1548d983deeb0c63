namespace Quorzel;

/// <summary>Hides a part of the table while its players are introduced before a game of a competition.</summary>
public sealed class NewGameHiddenElement : StateWidget
{
    protected override string[] events { get; } =
    ["change:gs:state", "change:gs:players_info", "change:gs:players_away", "change:gs:players_idle", "change:gs"];

    public override void Change()
    {
        if (GamesHelper.ShouldShowNewStartInvitePopup())
            Object.GetOrAdd<TransparencyGroup>().Alpha = GameStore.IsWaitingToStart() ? 0 : 1;
    }
}
