/*
 * Keeps a seat's picture and its dimming in step with the state, on enabling and on each of its
 * events. The seat is asked for anew each time, as its index can change.
 */
using Quorzel.Models;

namespace Quorzel;

/// <summary>The picture of whoever sits at the seat above.</summary>
public sealed class AvatarUI : Component
{
    readonly string[] events = ["change:gs", "change:gs:players_info"];

    public AvatarNewUI avatarNewUI = null!;

    public void Change()
    {
        if (Object.GetInParents<PlayerUI>() is not { RealIndex: >= 0 } seat)
            return;
        // A seat without a readable player gets an empty user, which replaces the one shown
        // before.
        avatarNewUI.SetUser(Json.Read<MinUser>(seat.Player) ?? new());
        if (GameStore.IsPlayerFinishedGame(seat.RealIndex))
            avatarNewUI.DimAvatar();
        else
            avatarNewUI.UnDimAvatar();
    }

    protected override void WhenEnabled()
    {
        GameEventManager.On(events, Change);
        Change();
    }

    protected override void WhenDisabled() => GameEventManager.RemoveListener(events, Change);
}
