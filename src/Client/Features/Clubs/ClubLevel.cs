using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The mark of a club's level: `new ClubLevelMark(60)`, then `mark.Component.UpdateLevel(club, discrete: true)`.</summary>
sealed class ClubLevelMark : Artwork
{
    public ClubLevelMark(float size, string name = "ClubLevel")
        : base(name, new Image { KeepsProportions = true, TakesRays = false }, size) =>
        Components.Add(Component = new() { levelFillObject = Image });

    public ClubLevel Component { get; }
}

/// <summary>How high a club stands: the picture of its level, or how far it is on the way to the highest.</summary>
public sealed class ClubLevel : Component
{
    /// <summary>So that the first member is seen on the bar.</summary>
    const float HeadStart = 10;

    public required Image levelFillObject { get; init; }

    /// <summary>What explains the level, if anything does.</summary>
    public Button? popupButton { get; init; }

    /// <summary>A level above those that are drawn looks like the highest of them.</summary>
    public static Sprite? PictureOf(int level) => level < 1 ? null : Resources.Load<Sprite>($"Clubs/Levels/{Math.Min(level, 6)}");

    /// <param name="discrete">The level alone, as in lists.</param>
    public void UpdateLevel(Group g, bool discrete)
    {
        if (discrete)
        {
            (levelFillObject.Sprite, levelFillObject.FillAmount) = (PictureOf(g.level), 1);
            return;
        }
        if (popupButton != null)
            EventsManager.Throttle(popupButton, OnPress, 500);
        var progress = ClubsHelper.CalculateActiveMembers(g);
        var last = UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.group_level_threshold?.LastOrDefault() ?? 0;
        levelFillObject.FillAmount = (int)progress["cmtTarget"]! == -1 ? 1 : ((int)progress["cmtCount"]! + HeadStart) / (last + HeadStart);
    }

    public void OnPress() => PopupsScheduler.Show(new BasePopup("club_level_info") { TemplatePath = "Clubs/LevelInfo" });
}
