namespace Quorzel;

/// <summary>Has the text beside it tell a screen's name.</summary>
public sealed class SceneTitle : Component
{
    public string sceneName { get; init; } = "Home";

    protected override void WhenStarted() => Object.Get<TextLabel>()!.Text = sceneName;
}
