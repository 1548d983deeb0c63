using System.Globalization;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ClubLevelInfoPopup>("Clubs/LevelInfo")]

namespace Quorzel;

/// <summary>What the open club needs for its next level.</summary>
sealed class ClubLevelInfoPopup : GenericPopupRenderer, ITemplate
{
    const float MarkSize = 180,
        StripHeight = 72;

    public required LocalizedText Title { get; init; }
    public required Image Reached { get; init; }
    public required Image Next { get; init; }
    public required ClubLevel clubLevel { get; init; }
    public required Label ActiveRatioText { get; init; }

    /// <summary>Says whom the ratio counts.</summary>
    public required SceneObject Counted { get; init; }
    public required LocalizedText levelUpdateText { get; init; }
    public required LocalizedText updateInfo { get; init; }
    public required LocalizedText activeThreshold { get; init; }

    public static SceneObject Build()
    {
        var fill = Strip("strip-6");
        var popup = new ClubLevelInfoPopup
        {
            Title = new() { Term = "inclub.level_info.level" },
            Reached = new() { KeepsProportions = true, TakesRays = false },
            Next = new() { KeepsProportions = true, TakesRays = false },
            clubLevel = new() { levelFillObject = fill },
            ActiveRatioText = Theme.Title1.Label(Theme.Ivory),
            Counted = new Words("Counted", Theme.Caption1, Theme.Mist) { Term = "inclub.level_info.active_members" },
            levelUpdateText = new(),
            updateInfo = new(),
            activeThreshold = new() { Term = "inclub.level_info.active" },
        };
        var filled = new SceneObject("Fill") { Components = { fill, popup.clubLevel } };
        filled.Transform.Fill();
        // All levels side by side, lit as far as the club has come.
        var bar = new SceneObject("AllLevels")
        {
            Components =
            {
                Strip("strip-0"),
                new LayoutElement { Height = StripHeight },
                new ReadingSpace { TurnsTexts = false },
            },
            Children = { filled },
        };
        var middle = new Column("Progress", 12, Alignment.MiddleCenter)
        {
            ExpandsWidth = true,
            Grows = true,
            Children = { new Words("Ratio", popup.ActiveRatioText), bar, popup.Counted },
        };
        return new PopupPanel("ClubLevelInfo", "clubs")
        {
            Components = { popup },
            Children =
            {
                new SceneObject("Header") { Components = { Theme.Headline1.Label(Theme.BrassLight), popup.Title } },
                new Row("Levels", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
                {
                    Children = { Mark("Reached", popup.Reached), middle, Mark("Next", popup.Next) },
                },
                new SceneObject("Needed") { Components = { Theme.Title1.Label(Theme.Ivory), popup.updateInfo } },
                PopupPanel.Field("Facts", Fact("events", popup.activeThreshold), Fact("calendar", popup.levelUpdateText)),
            },
        };
    }

    protected override void WhenStarted()
    {
        if (UniduxWrapper.State.GetState<ClubsState>().currentGroup is not { } club)
            return;
        var constants = UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts;
        var progress = ClubsHelper.CalculateActiveMembers(club);
        var (target, index) = ((int)progress["cmtTarget"]!, (int)progress["targetIndex"]!);
        var isHighest = target == -1;
        clubLevel.UpdateLevel(club, discrete: false);
        Title.SetParameter("LEVEL", Text(club.level));
        Reached.Sprite = ClubLevel.PictureOf(club.level);
        Next.Sprite = ClubLevel.PictureOf(club.level + 1);
        Next.Object.SetActive(!isHighest);
        ActiveRatioText.Text = isHighest ? "" : $"{(int)progress["cmtCount"]!}/{target}";
        Counted.SetActive(!isHighest);
        levelUpdateText.Count = club.days_to_update_level;
        levelUpdateText.SetParameter("DAYS", Text(club.days_to_update_level));
        levelUpdateText.Term = "inclub.clubinfo.levelupdate";
        if (!isHighest)
        {
            var missing = (int)progress["target"]! - (int)progress["cnt"]!;
            updateInfo.Count = missing;
            updateInfo.SetParameter("PLAYERS", Text(missing));
            updateInfo.SetParameter("LEVEL", Text(index + 2));
        }
        updateInfo.Term = isHighest ? "inclub.level_info.max_level" : "inclub.level_info.players_needed";
        activeThreshold.SetParameter("XPS", Text(constants?.group_engagement_threshold ?? 0));
    }

    static Image Strip(string name) => new() { Sprite = Resources.Load<Sprite>("Clubs/Levels/" + name), TakesRays = false };

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    static SceneObject Mark(string name, Image image) => new Artwork(name, image, MarkSize);

    static SceneObject Fact(string icon, LocalizedText text) =>
        new Row("Fact", Theme.Space.BetweenBlocks)
        {
            Children =
            {
                new Icon(icon, Theme.Brass),
                new Words("Text", Theme.Body1, Theme.Ivory, atStart: true, wraps: true) { Component = text, Grows = true },
            },
        };
}
