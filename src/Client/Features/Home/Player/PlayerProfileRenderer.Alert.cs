namespace Quorzel;

// The call to verify the account. It comes out from under the player, and goes back to a tab at his lower edge.
public sealed partial class PlayerProfileRenderer
{
    const double BeforeArrival = 2,
        ArrivalTime = 0.5,
        MoveTime = 0.3,
        OpenTime = 5;

    /// <summary>Its height says how far the call has come out.</summary>
    public required Transform alertMessageRect { get; init; }
    public required SceneObject alertMessageBody { get; init; }

    /// <summary>Leaves out what the call passes without being seen: the player's tokens, where they lie below him.</summary>
    public required RectangleMask alertMask { get; init; }
    public required Button alertMessageOpenCloseBtn { get; init; }
    public required Button connectAccountButton { get; init; }
    public required SceneObject openBtnImage { get; init; }
    public required SceneObject closeBtnImage { get; init; }

    bool enableAlertMessage,
        canClickOnAlertButton,
        isAlertOpen;

    public void OpenAlertMessage(float destination)
    {
        alertMessageBody.SetActive(true);
        EnableAlertMessage(true, destination, MoveTime, CloseLater);
    }

    /// <param name="value">Whether the call is open afterwards.</param>
    public void EnableAlertMessage(bool value, float moveTo, double seconds, Action action)
    {
        canClickOnAlertButton = false;
        openBtnImage.SetActive(!value);
        closeBtnImage.SetActive(value);
        Tweens.Kill(alertMessageRect);
        alertMessageRect
            .SizeDeltaTo(new(AlertWidth, moveTo), seconds)
            .Ease(Ease.OutCubic)
            .OnComplete(() =>
            {
                canClickOnAlertButton = true;
                isAlertOpen = value;
                action();
            });
    }

    public void CloseAlertMessage()
    {
        CancelCalls(CloseAlertMessage);
        EnableAlertMessage(false, 0, MoveTime, () => alertMessageBody.SetActive(false));
    }

    void SetUpAlert()
    {
        enableAlertMessage = SignedIn.User is { show_home_verification_banner: true };
        alertMessageRect.Object.SetActive(enableAlertMessage);
        if (!enableAlertMessage)
            return;
        connectAccountButton.Clicked.AddListener(() => DeepLinking.GoTo(SignedIn.User?.home_verification_banner_url ?? ""));
        alertMessageOpenCloseBtn.Clicked.AddListener(ToggleAlert);
        CallLater(Arrive, BeforeArrival);
    }

    void Arrive()
    {
        alertMessageOpenCloseBtn.Object.SetActive(true);
        alertMessageBody.SetActive(true);
        EnableAlertMessage(true, AlertHeight + alertMask.Padding.Top, ArrivalTime, CloseLater);
    }

    void CloseLater() => CallLater(CloseAlertMessage, OpenTime);

    void ToggleAlert()
    {
        if (!canClickOnAlertButton)
            return;
        if (isAlertOpen)
            CloseAlertMessage();
        else
            OpenAlertMessage(AlertHeight + alertMask.Padding.Top);
    }
}
