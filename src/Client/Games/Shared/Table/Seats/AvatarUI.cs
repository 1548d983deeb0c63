using Quorzel.Models;

namespace Quorzel;

/// <summary>The picture of whoever sits at the seat above.</summary>
public sealed class AvatarUI : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:players_info", "change:gs:finished_game", "change:gs:state"];

    public AvatarNewUI avatarNewUI = null!;

    public override void Change()
    {
        if (Object.GetInParents<PlayerUI>() is not { RealIndex: >= 0 } seat)
            return;
        avatarNewUI.SetUser(Json.Read<MinUser>(seat.Player) ?? new());
        // In the end all are done, and the winner shines.
        if (GameStore.IsPlayerFinishedGame(seat.RealIndex) && !GameStore.InState("after_hands"))
            avatarNewUI.DimAvatar();
        else
            avatarNewUI.UnDimAvatar();
    }
}
