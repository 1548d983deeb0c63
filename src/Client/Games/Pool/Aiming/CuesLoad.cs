using Quorzel.Models;

namespace Quorzel.Games.Pool;

/// <summary>Shows the cue of whoever is in turn, and how far it lets him see where balls will go.</summary>
sealed class CuesLoad : Component
{
    const int Default = -1;

    public required SpriteRenderer cueSprite { get; init; }

    public required Sprite defaultCueSprite { get; init; }

    public required BallsSpawner ballsSpawner { get; init; }

    public void LoadCues()
    {
        if (ballsSpawner.isAnimating)
            return;
        var seat = GameStore.GetCurrentPlayerTurnIndex;
        var cue = (int)GameStore.Read($"chosen_cues.{seat}", Default);
        if (cue == Default)
        {
            cueSprite.Sprite = defaultCueSprite;
            GameManager.Instance.AimMultiplier[seat] = 0;
            return;
        }
        var version = (int)GameStore.Read($"available_cues.{seat}.{cue}.item_version", 0);
        ItemsHelpers.GetItem(new MiniItem { id = cue, item_version = version }, item =>
        {
            if (this == null || item is null)
                return;
            // The own cue decides, also while the other player aims.
            GameManager.Instance.AimMultiplier[GameStore.GetCurrentPlayerTurnIndex] =
                PoolGameController.RemainingShots() >= 1 ? item.pool_cue_details?.aim ?? 0 : 0;
            if (!item.SupplementaryAvatarAvailable())
                cueSprite.Sprite = defaultCueSprite;
            else
                ImageLoader.LoadSprite(
                    item.supplementary_avatar!.Replace("thumb", "original", StringComparison.Ordinal),
                    sprite => cueSprite.Sprite = sprite,
                    new() { CenterPivot = true }
                );
        });
    }
}
