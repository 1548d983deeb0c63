using Quorzel.Interface;
using SkiaSharp;

[assembly: Template<Quorzel.GameSummarySolo>("Prefabs/Popups/Games/All/GameSummarySolo")]

namespace Quorzel;

sealed partial class GameSummarySolo : ITemplate
{
    const float Width = 860,
        HeaderHeight = 190,
        ButtonWidth = 620,
        Picture = 200,
        Watermark = 560,
        WatermarkAlpha = 0.08f;

    public static SceneObject Build()
    {
        var dim = new Image { Color = SKColors.Black.WithAlpha(0) };
        var (picture, name, score) = (
            new PlayerPicture(Picture),
            new PlayerName(Theme.Headline2),
            Theme.Display1.Label(Theme.BrassLight, "0")
        );
        var watermark = new Image
        {
            Sprite = Resources.Load<Sprite>("Marks/star"),
            Color = Theme.Ivory,
            TakesRays = false,
        };
        var (won, lost) = (Header("game_summary.win", Theme.BrassLight), Header("game_summary.loss", Theme.Coral));
        lost.ActiveSelf = false;
        var leave = new GenericButton("Leave")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.Title1,
            Term = "game_summary.go_back_to_lobby",
        };
        leave.Transform.Size = new(ButtonWidth, Theme.ButtonHeight.Large);
        var player = new Column("Player", Theme.Space.Inside, Alignment.MiddleCenter)
        {
            Transform = { Size = new(Width, Open) },
            Components = { new TransparencyGroup() },
            Children =
            {
                picture,
                name,
                new SceneObject("Score") { Components = { score } },
            },
        };
        var panel = new SceneObject("Main")
        {
            Transform = { Size = new(Width, Open) },
            Components = { Theme.Popup.Image(Theme.Radius.Popup), new RectangleMask() },
            Children =
            {
                new SceneObject("Watermark") { Transform = { Size = new(Watermark) }, Components = { watermark } },
                player,
            },
        };
        var button = new SceneObject("Button")
        {
            Transform = { Size = new(ButtonWidth, Theme.ButtonHeight.Large) },
            Components = { new TransparencyGroup() },
            Children = { leave },
        };
        var below = new SceneObject("Below") { Transform = { AnchoredPosition = new(0, -Open / 2 - 120) }, Children = { button } };
        (won.Transform.AnchoredPosition, lost.Transform.AnchoredPosition) = (
            new(0, (Open + HeaderHeight) / 2 + 30),
            new(0, (Open + HeaderHeight) / 2 + 30)
        );
        var summary = new SceneObject("GameSummarySolo")
        {
            Components =
            {
                dim,
                new GameSummarySolo
                {
                    mainContainerRect = panel.Transform,
                    buttonContainerRect = button.Transform,
                    winnerHeaderCanvasGroup = won.Get<TransparencyGroup>()!,
                    loseHeaderCanvasGroup = lost.Get<TransparencyGroup>()!,
                    playerContainerCanvasGroup = player.Object.Get<TransparencyGroup>()!,
                    buttonContainerCanvasGroup = button.Get<TransparencyGroup>()!,
                    backgroundDimImage = dim,
                    quorzelWatermark = watermark,
                    gameNameWinnerHeader = won.Find("Game")!.Get<LocalizedText>()!,
                    gameNameLoserHeader = lost.Find("Game")!.Get<LocalizedText>()!,
                    scoreText = score,
                    avatarNewUI = picture,
                    loginTextUI = name,
                    leaveButton = leave.Component,
                },
            },
            Children = { won, lost, panel, below },
        };
        summary.Transform.Fill();
        return summary;
    }

    static SceneObject Header(string term, SKColor color) =>
        new Column("Header", alignment: Alignment.MiddleCenter)
        {
            Transform = { Size = new(Width, HeaderHeight) },
            Components = { Theme.Popup.Image(Theme.Radius.Popup), new TransparencyGroup() },
            Children =
            {
                PopupPanel.Line("Result", term, Theme.Display3, color),
                PopupPanel.Line("Game", "games.solitaire", Theme.Title1, Theme.Ivory),
            },
        };
}
