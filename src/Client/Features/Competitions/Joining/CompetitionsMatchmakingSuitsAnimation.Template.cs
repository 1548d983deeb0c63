using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using SkiaSharp;

namespace Quorzel;

sealed partial class CompetitionsMatchmakingSuitsAnimation
{
    const float RingSize = 640,
        PictureSize = 300,
        LeaveRoom = 200,
        LeavePlace = 56,
        LeaveWidth = 600,
        CardHeight = 168,
        GameSize = 120;

    public required CompetitionPrizes prizes { get; init; }
    public required Label game { get; init; }
    public required Label fee { get; init; }
    public required Image gameIcon { get; init; }

    public static SceneObject Build()
    {
        var (time, leave, picture) = (
            new TimeChip("Time") { Component = { withHours = false } },
            new DesignButton("Leave") { Term = "competitions.searching.leave", Style = ButtonStyle.Outline },
            new PlayerPicture(PictureSize)
        );
        (leave.Transform.AnchorMin, leave.Transform.AnchorMax, leave.Transform.Pivot) = (new(.5f, 0), new(.5f, 0), new(.5f, 0));
        leave.Transform.Size = new(LeaveWidth, Theme.ButtonHeight.Large);
        leave.Components.Add(new LayoutElement { IgnoresLayout = true });
        var ring = SuitsRing.Build(RingSize, picture);
        var (prizes, game, fee) = (
            CompetitionPrizes.Build(Theme.Title1, Alignment.MiddleRight),
            Theme.Title1.Label(Theme.Ivory),
            Theme.Body2.Label(Theme.Mist)
        );
        var icon = new Icon(null, SKColors.White, GameSize, "Game");
        var card = Card(icon, prizes, game, fee);
        var layout = new CompetitionsMatchmakingSuitsAnimation
        {
            ring = ring.Get<SuitsRing>()!,
            timer = time,
            timeCounter = time.Component,
            leaveButton = leave,
            player = picture.Component,
            searched = card,
            prizes = prizes.Get<CompetitionPrizes>()!,
            game = game,
            fee = fee,
            gameIcon = icon.Image,
        };
        leave.Clicked.Add(() => layout.onLeaveButtonClicked.Raise());
        var sheet = new PopupSheet("Suits")
        {
            Components = { layout },
            Children =
            {
                new Column("Column", Theme.Space.Inside, Alignment.MiddleCenter)
                {
                    Padding = new(Theme.Space.ScreenMargin, Theme.Space.ScreenMargin, Theme.Space.ScreenMargin, LeaveRoom),
                    Components = { new LayoutElement { FlexibleHeight = 1 } },
                    Children =
                    {
                        ring,
                        PopupPanel.Line("Title", "competitions.searching.title", Theme.Display3, Theme.BrassLight),
                        PopupPanel.Line("Message", "competitions.searching.message", Theme.Body1, Theme.Mist),
                        time,
                        card,
                    },
                },
                leave,
            },
        };
        return sheet;
    }

    static SceneObject Card(SceneObject icon, SceneObject prizes, Label game, Label fee)
    {
        var texts = new Column("Texts", 8)
        {
            ExpandsWidth = true,
            Grows = true,
            Children = { new Words("Name", game, atStart: true), new Words("Fee", fee, atStart: true) },
        };
        return new Row("Competition", Theme.Space.BetweenBlocks)
        {
            Padding = new(Theme.Space.Inside, 0),
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Panel),
                new LayoutElement
                {
                    Width = Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin,
                    FlexibleWidth = 0,
                    Height = CardHeight,
                },
            },
            Children = { icon, texts, prizes },
        };
    }

    void Show(Competition competition)
    {
        prizes.Show(competition, onlyFirst: true);
        game.Text = I18n.T("games." + competition.game_module);
        fee.Text = I18n.T("competitions.searching.fee", "AMOUNT", StringHelpers.NumberFormat(competition.entry_fee ?? 0));
        gameIcon.Sprite = Resources.Load<Sprite>("SquareGameIcons/" + competition.game_module);
    }
}
