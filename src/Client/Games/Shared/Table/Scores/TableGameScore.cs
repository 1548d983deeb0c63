namespace Quorzel;

/// <summary>The scores at the table that several older games share. What begins a round there tells it so.</summary>
public sealed class TableGameScore : GameRoundsScore
{
    static readonly PerRun<TableGameScore?> current = new(() => null);

    /// <summary>The one that came last.</summary>
    [ReturnsAlive]
    public static TableGameScore? ins => current.Value.OrNull();

    /// <summary>A panel for the template of that table.</summary>
    public static new SceneObject Build(bool withRounds = true) => Build(new TableGameScore(), withRounds);

    protected override void WhenCreated() => current.Value = this;
}
