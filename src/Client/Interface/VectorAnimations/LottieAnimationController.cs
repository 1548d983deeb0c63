/*
 * Finds a player by name, then sets its state, loads the given JSON and plays it. A name that is
 * not in the dictionary ends the call silently, with nothing loaded.
 */
namespace Quorzel.Skia;

/// <summary>Players by name, for screens that change an animation's text before they show it.</summary>
public sealed class LottieAnimationController : Component
{
    const string WholeAnimation = "None";

    public required IReadOnlyDictionary<string, SkottiePlayer> skottiePlayers { get; init; }

    public SkottiePlayer? GetSkottiePlayer(string skottiePlayerName) => skottiePlayers.GetValueOrDefault(skottiePlayerName);

    public void PlayAnimation(string jsonData, string skottiePlayerName, string animationState)
    {
        if (GetSkottiePlayer(skottiePlayerName) is not { } player)
            return;
        // For "None" the state is left alone, so the player's own stateName still decides.
        if (animationState != WholeAnimation)
            player.SetState(animationState);
        player.LoadAnimation(jsonData);
        player.PlayAnimation();
    }
}
