using Quorzel.Models;

namespace Quorzel.Shared.UI.Popups.Core.Helpers;

public static partial class MuxPopupsHelper
{
    /// <summary>Queues the celebration once the butler has come to it. Until then it is kept on the device, like one in the queue.</summary>
    /// <param name="msgToCache">The server's message.</param>
    public static void ServeLevelUpPopup(RewardBundle rewardBundle, int newLevel, string msgToCache, Action? onComplete)
    {
        var popup = Celebration(rewardBundle, newLevel, msgToCache, onComplete);
        var player = SignedIn.User?.id;
        PopupsScheduler.Remember(popup);
        PopupButler.ServePopup(
            () =>
            {
                if (SignedIn.User?.id == player)
                    EnqueueLevelUpPopup(rewardBundle, newLevel, msgToCache, onComplete);
                else
                    PopupButler.UnServePopup(popup.ID);
            },
            popup.ID,
            autoUnServeFromLB: true
        );
    }

    public static void EnqueueLevelUpPopup(RewardBundle rewardBundle, int newLevel, string msgToCache, Action? onComplete) =>
        PopupsScheduler.Enqueue(Celebration(rewardBundle, newLevel, msgToCache, onComplete));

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

    static BasePopup Celebration(RewardBundle rewardBundle, int newLevel, string msgToCache, Action? onComplete) =>
        new($"new_level_up_popup_{newLevel}")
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
