[assembly: BeforeFirstScene<Quorzel.TreasureHunts.TreasureHuntState>]

namespace Quorzel.TreasureHunts;

public sealed class TreasureHuntState : Slice<TreasureHuntState>
{
    public TreasureHunt? currentTreasureHunt;
    public List<MiniTreasureHunt>? MiniTreasureHunts;

    /// <summary>The player's progress in the open hunt; none before joining.</summary>
    public TreasureHuntUser? currentTreasureHuntUser;

    public bool ListExist() => !MiniTreasureHunts.IsNullOrEmpty();
}
