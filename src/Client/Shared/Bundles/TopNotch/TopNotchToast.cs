using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Tells above everything else what the player has gained: `TopNotchToast.RenderTokens(250, UpdateType.After)`.</summary>
static class TopNotchToast
{
    public static TopNotchToastPanel InstantiateToast() =>
        Resources.Load<Template>("TopNotchToast")!.Create(PopupsScheduler.LBCanvas.Object).Get<TopNotchToastPanel>()!;

    /// <summary>For whoever shows and hides it himself.</summary>
    public static TopNotchToastPanel GetTopNotch() => InstantiateToast();

    public static void RenderTokens(int amount, UpdateType updateType, bool autoDismiss = true) =>
        InstantiateToast().RenderTokens(amount, updateType, autoDismiss);

    public static void RenderXPs(int amount, UpdateType updateType) => InstantiateToast().RenderXPs(amount, updateType);

    public static void RenderZorva(int days, UpdateType updateType) => InstantiateToast().RenderZorva(days, updateType);

    public static void RenderItem(Item item) => InstantiateToast().RenderItem(item);

    /// <summary>Only the first kind of reward that it holds.</summary>
    public static void RenderRewardBundle(RewardBundle rewardBundle, UpdateType updateType)
    {
        if (rewardBundle.ContainsTokens())
            RenderTokens(rewardBundle.tokens!.Value, updateType);
        else if (rewardBundle.ContainsItems())
            rewardBundle.GetItems(ShowFirst);
        else if (rewardBundle.ContainsZorva())
            RenderZorva(rewardBundle.zorva_days!.Value, updateType);
        else if (rewardBundle.ContainsXPs())
            RenderXPs(rewardBundle.xps!.Value, updateType);
    }

    /// <summary>A content of the caller's own, which comes and goes by itself.</summary>
    public static SceneObject RenderTemplate(string templatePath)
    {
        var panel = InstantiateToast();
        var content = panel.RenderTemplate(templatePath);
        panel.Animate(autoDismiss: true);
        return content;
    }

    /// <summary>The same, for whoever shows and hides the panel himself.</summary>
    public static (SceneObject Content, TopNotchToastPanel Panel) RenderTemplateInHand(string templatePath)
    {
        var panel = InstantiateToast();
        return (panel.RenderTemplate(templatePath), panel);
    }

    static void ShowFirst(List<Item> items)
    {
        if (items is [var first, ..])
            RenderItem(first);
    }
}

/// <summary>What the player's record says while a gain is shown.</summary>
enum UpdateType
{
    /// <summary>It lacks the gain.</summary>
    Before,

    /// <summary>It has the gain.</summary>
    After,

    /// <summary>That doesn't matter: only the gain is counted.</summary>
    FromZero,
}
