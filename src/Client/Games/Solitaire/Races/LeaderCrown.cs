using System.Numerics;

namespace Quorzel;

/// <summary>Goes to whoever has more points, and stands between the players when nobody has.</summary>
sealed class LeaderCrown : StateWidget
{
    public const float Above = 62;

    const float Lasts = 0.3f;
    const int Tie = -1;

    protected override string[] events { get; } = ["change:gs", "change:gs:score", "change:gs:time_score"];

    int leader = Tie;

    public override void Change() => Follow(isHeard: true);

    protected override void Restore() => Follow(isHeard: false);

    void Follow(bool isHeard)
    {
        if (!GameStore.IsTwoSeatedGame())
            return;
        int[] totals = [RaceModule.TotalOf(0), RaceModule.TotalOf(1)];
        var now =
            totals[0] == totals[1] ? Tie
            : totals[0] > totals[1] ? 0
            : 1;
        if (isHeard && now != leader && GameStore.InState("in_hand"))
            Sound(now);
        leader = now;
        Transform.ScaleTo(totals.Max() == 0 ? 0 : 1, Lasts);
        var place = now == Tie ? Vector2.Zero : TableLayout.Current.Seats[GameStore.MapIndexToUIIndex(now)].Middle;
        Transform.AnchoredMoveTo(new(place.X, Above), Lasts);
    }

    void Sound(int now)
    {
        var me = GameStore.GetMyIndex();
        if (GameStore.gameModule is RaceModule race && (now == me || leader == me || leader == Tie || race.TellsEveryLead))
            race.TellLead(isMine: now == me);
    }
}
