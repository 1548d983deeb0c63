using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.Entry<Quorzel.SetAwayOption>(order: 40)]
[assembly: Quorzel.Entry<Quorzel.ComeBackOption>(order: 50)]
[assembly: Quorzel.Entry<Quorzel.KickFromGameOption>(order: 60)]

namespace Quorzel;

/// <summary>What the menu of a player's page has at a table that belongs to no competition or event.</summary>
abstract class SeatOption : PlayerAction
{
    public override bool IsInMenu => true;

    public override bool IsOffered => IsAtTable && Suits;

    protected abstract bool Suits { get; }

    /// <summary>Below 0 for whoever has no seat, or has left it.</summary>
    protected int Seat => GameStore.GetPlayerIndex(Player.id);

    protected bool MayRest => IsMe && SignedIn.User is { featurebits: > 0 };

    static bool IsAtTable =>
        OurSceneManager.GetActiveScene().StartsWith("InGame", StringComparison.Ordinal)
        && !GameStore.IsEmpty()
        && !GameStore.IsCompetition()
        && !GameStore.IsEventGame()
        && !GameStore.IsPowerEventGame();
}

sealed class SetAwayOption : SeatOption
{
    public override string Icon => "pause";

    public override string Term => "profile.actions.away";

    protected override bool Suits => MayRest && Seat >= 0 && !GameStore.IsAway(Seat);

    public override void Press()
    {
        GameStore.SetAwayPlayer();
        CloseProfile();
    }
}

sealed class ComeBackOption : SeatOption
{
    public override string Icon => "play";

    public override string Term => "profile.actions.unset_away";

    protected override bool Suits => MayRest && Seat >= 0 && GameStore.IsAway(Seat);

    public override void Press()
    {
        GameStore.UnsetAwayPlayer();
        CloseProfile();
    }
}

/// <summary>The host may free a seat, if the table was opened so.</summary>
sealed class KickFromGameOption : SeatOption
{
    public override string Icon => "leave";

    public override string Term => "profile.actions.kick";

    protected override bool Suits => !IsMe && Seat >= 0 && GameStore.isKickingAllowed() && GameStore.IAmCreator();

    public override void Press()
    {
        // Whoever has left meanwhile must not cost another player the seat.
        if (Seat is >= 0 and var seat)
        {
            var count = GameStore.GetNumPlayers();
            // Seats are counted from the own one.
            GameStore.KickOutPlayer((seat - GameStore.GetMyIndex() + count) % count);
        }
        PopupsScheduler.DismissAll();
    }
}
