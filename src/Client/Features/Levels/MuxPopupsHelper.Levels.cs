using Quorzel.Models;

namespace Quorzel.Shared.UI.Popups.Core.Helpers;

public static partial class MuxPopupsHelper
{
    /// <summary>
    /// Queues the celebration once the butler has come to it. Until then it is kept on the device, like one in the queue. At a
    /// table it waits for the end of the game, and holds up nothing until then.
    /// </summary>
    /// <param name="msgToCache">The server's message.</param>
    public static void ServeLevelUpPopup(RewardBundle rewardBundle, int newLevel, string msgToCache, Action? onComplete)
    {
        var (id, player) = (IdOf(newLevel), SignedIn.User?.id);
        PopupsScheduler.Remember(Celebration(rewardBundle, newLevel, msgToCache, onComplete));
        PopupButler.ServePopup(
            () =>
            {
                if (SignedIn.User?.id != player || EnqueueLevelUpPopup(rewardBundle, newLevel, msgToCache, onComplete).SceneObject is null)
                    PopupButler.UnServePopup(id);
            },
            id,
            autoUnServeFromLB: true
        );
    }

    public static BasePopup EnqueueLevelUpPopup(RewardBundle rewardBundle, int newLevel, string msgToCache, Action? onComplete)
    {
        var popup = Celebration(rewardBundle, newLevel, msgToCache, onComplete);
        PopupsScheduler.Enqueue(popup);
        return popup;
    }

    /// <summary>The older one, which knows by itself what to tell.</summary>
    public static void EnqueueLevelUpPopup() =>
        PopupsScheduler.Enqueue(
            new BasePopup(LevelUpPopup.Id)
            {
                TemplatePath = OurSceneManager.GetActiveScene() is "InGameLandscape" or "InGameArabDeal"
                    ? "LevelUpPopupLandscape"
                    : "Prefabs/Popups/Games/InGame/LevelUpPopup",
                SnoozeOptions = new() { Cached = true },
            }
        );

    static string IdOf(int newLevel) => $"new_level_up_popup_{newLevel}";

    static BasePopup Celebration(RewardBundle rewardBundle, int newLevel, string msgToCache, Action? onComplete) =>
        new(IdOf(newLevel))
        {
            TemplatePath = LevelUp.LevelUpPopUp.Path,
            OpenAnimation = new(),
            DismissAnimation = new(),
            CloseBackground = false,
            CloseButton = false,
            SnoozeOptions = new() { Cached = true, CustomData = msgToCache },
            Parameters = new PopupParams().Set("Reward", rewardBundle).Set("NewLevel", newLevel).Set("DismissAction", onComplete),
        };
}
