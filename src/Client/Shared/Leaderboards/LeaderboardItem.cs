using System.Globalization;
using Quorzel.Interface;
using Quorzel.Profile;

namespace Quorzel;

/// <summary>A player's row in a ranking. The player's own stands out.</summary>
sealed class LeaderboardItem : Component, IRow<RankedPlayer>
{
    const float Picture = 88,
        RankWidth = 90,
        MedalHeight = 108,
        OnMedal = 8;

    static readonly string[] medals = ["gold", "silver", "bronze"];

    Action<SceneObject>? tellPrize;

    public required Label rankText { get; init; }
    public required Label scoreText { get; init; }
    public required Label winRatio { get; init; }
    public required HorizAvatarPanel avatarPanel { get; init; }
    public required IconButton rewardButton { get; init; }

    /// <summary>Where that stands, if any place has one.</summary>
    public required SceneObject rewardRoom { get; init; }
    public required ButtonFace Face { get; init; }
    public required Image top3Rank { get; init; }

    public static SceneObject Build() => new Row().Object;

    public void Show(RankedPlayer item)
    {
        avatarPanel.UpdatePanel(item.Player);
        rankText.Text = item.Rank;
        rankText.Color = item.Medal is null ? Theme.Ivory : Theme.Ink;
        rankText.Transform.AnchoredPosition = new(0, item.Medal is null ? 0 : OnMedal);
        top3Rank.Object.SetActive(item.Medal is not null);
        if (item.Medal is { } place)
            top3Rank.Sprite = Resources.Load<Sprite>("Marks/badge-" + medals[place - 1]);
        scoreText.Text = item.Score.Grouped();
        winRatio.Text = item.WinRatio?.ToString(CultureInfo.InvariantCulture) ?? "";
        winRatio.Object.SetActive(item.WinRatio is not null);
        tellPrize = item.TellPrize;
        rewardRoom.SetActive(item.HasPrizes);
        rewardButton.Object.SetActive(tellPrize is not null);
        Face.Surface = item.IsMyUser ? Theme.ChosenRow : Theme.Row;
    }

    protected override void WhenCreated() => rewardButton.Component.OnClickAction(() => tellPrize?.Invoke(rewardButton));

    sealed class Row : PressableObject
    {
        public Row()
            : base("Player", Theme.Row, 112)
        {
            var (picture, name) = (
                new PlayerPicture(Picture),
                new PlayerName(Theme.Title3, alignment: Alignment.MiddleLeft) { GivesWay = true }
            );
            var (rank, score, ratio) = (
                Theme.Title2.Label(Theme.Ivory),
                Theme.Title3.Label(Theme.BrassLight),
                Theme.Body2.Label(Theme.Mist)
            );
            var prize = new IconButton("Prize", "gifts") { Object = { ActiveSelf = false } };
            var prizeRoom = new SceneObject("PrizeRoom")
            {
                ActiveSelf = false,
                Components =
                {
                    new HorizontalGroup { Alignment = Alignment.MiddleCenter },
                    new LayoutElement { MinWidth = Theme.Space.TouchTarget },
                },
                Children = { prize },
            };
            var medal = new Image { KeepsProportions = true, TakesRays = false };
            score.Wraps = ratio.Wraps = false;
            var panel = new HorizAvatarPanel();
            Room.FlexibleWidth = 1;
            Clicked.Add(picture.Component.OpenAvatarPopup);
            Components.Add(
                new HorizontalGroup
                {
                    Padding = new(Theme.Space.BetweenTargets, Theme.Space.Inside, 0, 0),
                    Spacing = Theme.Space.BetweenTargets,
                    Alignment = Alignment.MiddleLeft,
                }
            );
            Components.Add(new ReadingOrder());
            Components.Add(panel);
            Components.Add(
                new LeaderboardItem
                {
                    rankText = rank,
                    scoreText = score,
                    winRatio = ratio,
                    avatarPanel = panel,
                    rewardButton = prize,
                    rewardRoom = prizeRoom,
                    Face = Face,
                    top3Rank = medal,
                }
            );
            Children.Add(
                new SceneObject("Rank")
                {
                    Components =
                    {
                        new Upright(),
                        new LayoutElement { Width = RankWidth },
                    },
                    Children =
                    {
                        new SceneObject("Medal")
                        {
                            ActiveSelf = false,
                            Transform = { Size = new(RankWidth, MedalHeight) },
                            Components = { medal },
                        },
                        new Words("Number", rank) { Transform = { Size = new(RankWidth, MedalHeight) } },
                    },
                }
            );
            Children.Add(picture);
            Children.Add(name);
            Children.Add(new Words("WinRatio", ratio) { Object = { ActiveSelf = false } });
            Children.Add(new Words("XP", score));
            Children.Add(prizeRoom);
        }
    }
}
