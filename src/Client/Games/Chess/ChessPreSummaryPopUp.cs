using Quorzel.Interface;

[assembly: Template<Quorzel.ChessPreSummaryPopUp>("Prefabs/Popups/Games/PreSummaryEffects/ChessPreSummaryEffect")]

namespace Quorzel;

/// <summary>Tells who has won and why. The summary waits until the player goes on, from here or from the board.</summary>
sealed class ChessPreSummaryPopUp : Component, ITemplate
{
    const double GrowSeconds = 1, FadeSeconds = 0.8, FadeAfter = 0.5, ShrinkAfter = 0.3;
    const float Grown = 1.1f;

    public required LocalizedText title { get; init; }
    public required LocalizedText description { get; init; }
    public required SceneObject answers { get; init; }
    public required TransparencyGroup contentImage { get; init; }

    public static SceneObject Build()
    {
        var (title, description, content) = (TablePopup.Title("ingame.chess.draw_game"), TablePopup.Text(""), new TransparencyGroup());
        var (next, look) = (ChessQuestion.Answer("Continue", "continue", Theme.Buttons.Green), ChessQuestion.Answer("ViewBoard", "ingame.chess.view_board", Theme.Buttons.Outline));
        var answers = PopupPanel.Buttons(next, look);
        var popup = new ChessPreSummaryPopUp { title = title.Get<LocalizedText>()!, description = description.Get<LocalizedText>()!, answers = answers, contentImage = content };
        next.Clicked.AddListener(popup.ShowGameSummary);
        look.Clicked.AddListener(popup.HidePopUp);
        var panel = TablePopup.Panel("ChessPreSummaryPopUp");
        panel.Components.Add(content);
        panel.Components.Add(popup);
        panel.Children.Add(title);
        panel.Children.Add(description);
        panel.Children.Add(answers);
        return panel;
    }

    /// <summary>The popup that it lies in ends with it, and that brings the summary.</summary>
    public void ShowGameSummary() => Object.Parent?.SetActive(false);

    /// <summary>Lets the player look at the board. A button there goes on.</summary>
    public void HidePopUp()
    {
        Object.SetActive(false);
        ChessContinueButton.Offer(ShowGameSummary);
    }

    protected override void WhenEnabled()
    {
        contentImage.Alpha = 0;
        contentImage.BlocksRays = false;
        if (GameStore.Read("game_end_reason").ToText() is { Length: > 0 } reason)
            description.Term = "ingame.chess.message_" + reason;
        if (GameStore.IsDraw())
        {
            ShowContent();
            return;
        }
        var isMine = GameStore.iAmWinner();
        title.Term = isMine ? "ingame.chess.win" : "ingame.chess.defeat";
        title.Object.Get<Label>()!.Color = isMine ? Theme.Mint : Theme.Coral;
        Object.Parent!.Get<PreSummaryPopUp>()?.PlayConfetti(null);
        if (Scenes.FindWithTag(isMine ? "Player0Playing" : "Player2")?.Find("Avatar")?.Transform is not { } avatar)
        {
            ShowContent();
            return;
        }
        avatar.ScaleTo(Grown, GrowSeconds).OnComplete(() =>
        {
            avatar.ScaleTo(1, GrowSeconds).After(ShrinkAfter);
            ShowContent();
        });
    }

    void ShowContent() => contentImage.FadeTo(1, FadeSeconds).After(FadeAfter).OnComplete(() =>
    {
        contentImage.BlocksRays = true;
        GameStore.gameModule?.PlayGameSound("chess_conclusion", false, 0);
    });
}
