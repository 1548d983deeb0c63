using Quorzel.Interface;

[assembly: Template<Quorzel.ChessDrawPopUp>("Prefabs/Popups/Games/Chess/ChessDrawPopUp")]

namespace Quorzel;

/// <summary>The opponent offers a draw. It comes unexpectedly, so the answers wait until it has been seen.</summary>
sealed class ChessDrawPopUp : Component, ITemplate
{
    const double UntilSeen = 2;

    public required GenericButton acceptButton { get; init; }
    public required GenericButton rejectButton { get; init; }

    public static SceneObject Build()
    {
        var popup = new ChessDrawPopUp
        {
            acceptButton = ChessQuestion.Answer("Accept", "ingame.chess.accept", Theme.Buttons.Green),
            rejectButton = ChessQuestion.Answer("Reject", "ingame.chess.reject", Theme.Buttons.Outline),
        };
        popup.acceptButton.Clicked.AddListener(() => popup.ResponseDraw(true));
        popup.rejectButton.Clicked.AddListener(() => popup.ResponseDraw(false));
        return ChessQuestion.Build(
            "ChessDrawPopUp",
            popup,
            TablePopup.Text("ingame.chess.draw_offered"),
            popup.acceptButton,
            popup.rejectButton
        );
    }

    public void ResponseDraw(bool accept)
    {
        ChessActions.ResponseDraw(accept);
        Object.SetActive(false);
    }

    public void EnableButtons() => SetButtons(true);

    protected override void WhenEnabled()
    {
        SetButtons(false);
        CallLater(EnableButtons, UntilSeen);
    }

    void SetButtons(bool areUsable) => acceptButton.Button.Interactable = rejectButton.Button.Interactable = areUsable;
}
