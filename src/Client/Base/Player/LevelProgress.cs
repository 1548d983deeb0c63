namespace Quorzel;

/// <summary>How far a player has come in his level. Above the last one there is nothing to reach.</summary>
/// <param name="Points">Gained since the level began.</param>
/// <param name="Needed">From there to the next level; none at the last one.</param>
public readonly record struct LevelProgress(int Points, int? Needed)
{
    /// <summary>From 0 to 1; a last level is full.</summary>
    public float Share => Needed is > 0 and var needed ? Math.Clamp((float)Points / needed, 0, 1) : 1;

    public static LevelProgress Of(int level, int totalPoints)
    {
        var levels = UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.exp_levels ?? [];
        var start = level > 1 && level <= levels.Length ? levels[level - 1].min_exp : 0;
        return new(totalPoints - start, level > 0 && level < levels.Length ? levels[level].min_exp - start : null);
    }
}
