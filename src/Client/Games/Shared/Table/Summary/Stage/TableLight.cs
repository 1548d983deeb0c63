namespace Quorzel;

/// <summary>
/// A part of the table that changes while the end of a game has the stage: it fades, or lies above the veil and stays
/// in use.
/// </summary>
sealed class TableLight : Component
{
    const double Seconds = 0.5;

    /// <summary>It can be pressed at the end, and has a canvas of its own for that.</summary>
    public bool StaysLit { get; init; }

    /// <summary>Fades what only matters while the game goes on, or brings it back.</summary>
    public static void Dim(bool isDimmed)
    {
        foreach (var part in Scenes.FindAll<TableLight>().Where(part => !part.StaysLit))
            part.Fade(isDimmed);
    }

    /// <summary>Puts what stays in use above the veil, or back.</summary>
    public static void Lift(bool isLifted)
    {
        foreach (var part in Scenes.FindAll<TableLight>().Where(part => part.StaysLit))
            part.Object.Get<Canvas>()!.OverridesSorting = isLifted;
    }

    void Fade(bool isDimmed)
    {
        var group = Object.GetOrAdd<TransparencyGroup>();
        Tweens.Kill(group);
        if (isDimmed)
        {
            group.FadeTo(0, Seconds);
            return;
        }
        group.Alpha = 1;
        // A seat may have a reason of its own to hide.
        Object.Get<PlayerUI>()?.FadePlayer();
    }
}
