namespace Quorzel.Skia;

/// <summary>Draws each state of an animation once for all who show it, by a <see cref="SharedTextureUpdater"/> each.</summary>
public sealed class SkottiePool : Component
{
    readonly Dictionary<string, SKPlayer> statePlayers = new(StringComparer.Ordinal);

    public required TextFile lottieFile { get; init; }

    /// <summary>In pixels; 0 for the animation's own.</summary>
    public int customWidth { get; init; }
    public int customHeight { get; init; }

    public event Action? OnAnimationInit;

    /// <param name="callback">Told each time that the state ends, from now on.</param>
    public void PlayAnimation(string stateName, bool loop, bool resetAfterFinished, Action<string, Picture>? callback = null)
    {
        if (!statePlayers.TryGetValue(stateName, out var player))
        {
            Log.Error("[SkottiePool] Cannot play animation State Not Found");
            return;
        }
        player.SetLoop(loop);
        player.SetResetAfterFinished(resetAfterFinished);
        player.OnAnimationFinished += callback;
        player.PlayAnimation();
    }

    /// <summary>The picture that moves; none without such a state.</summary>
    public Picture? GetSharedTexture(string stateName) => statePlayers.GetValueOrDefault(stateName)?.GetCurrentTexture();

    public void AddOnFinishedListener(string stateName, Action<string, Picture> callback)
    {
        if (statePlayers.TryGetValue(stateName, out var player))
            player.OnAnimationFinished += callback;
    }

    public void RemoveOnFinishedListener(string stateName, Action<string, Picture> callback)
    {
        if (statePlayers.TryGetValue(stateName, out var player))
            player.OnAnimationFinished -= callback;
    }

    protected override void WhenCreated()
    {
        // Of two states with one name the first counts, as for the other players.
        foreach (var state in VectorState.Read(lottieFile.Text).DistinctBy(static state => state.Name))
            statePlayers[state.Name] = new(lottieFile.Text, state, new(customWidth, customHeight));
        Guard.Raise(OnAnimationInit);
    }

    protected override void Step()
    {
        foreach (var player in statePlayers.Values)
            player.UpdateAnimation(Time.Delta);
    }

    protected override void WhenDestroyed()
    {
        foreach (var player in statePlayers.Values)
            player.Dispose();
    }
}
