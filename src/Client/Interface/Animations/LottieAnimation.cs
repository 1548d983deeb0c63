namespace Quorzel.Skia;

/// <summary>Plays the states of an animated picture.</summary>
public sealed partial class LottieAnimation : Component
{
    public TextFile? lottieFile;
    public int resWidth = 250, resHeight = 250;
    public string stateName = "";
    public bool autoPlay, loop;

    /// <summary>Shows the first frame of a state, at rest.</summary>
    public void SetState(string name) => NotYet.Say("Animated pictures");

    public void PlayAnimation(bool? resetAfterFinished = null) { }

    /// <summary>Empty while the whole animation is played.</summary>
    public string GetStateName() => "";
}
