namespace Quorzel.Collectables;

/// <summary>An item that is unlocked and upgraded level by level.</summary>
public class ItemCollection
{
    public int id;
    public string? name;
    public int number_of_levels;

    /// <summary>From 0; equal to <see cref="number_of_levels"/> once all are done.</summary>
    public int current_level_number;
    public Level? current_level;
    public List<Level>? levels;
    public bool cue_attributes_exceeded_limit;

    /// <summary>All its levels are paid with one kind of shard.</summary>
    public bool single_shard;
    public bool? season_exclusive;

    public ItemCollection Clone()
    {
        var copy = (ItemCollection)MemberwiseClone();
        copy.current_level = current_level?.Clone();
        copy.levels = levels?.ConvertAll(level => level.Clone());
        return copy;
    }
}
