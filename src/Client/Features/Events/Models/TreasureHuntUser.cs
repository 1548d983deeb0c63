namespace Quorzel.TreasureHunts;

/// <summary>A player's progress on a hunt.</summary>
public class TreasureHuntUser
{
    public long id;
    public int level;
    public int number_of_levels;
    public string? selected_game_module;
    public long? competition_id;
    public bool should_claim_prize;
    public bool finished;

    public TreasureHuntUser Clone() => (TreasureHuntUser)MemberwiseClone();
}
