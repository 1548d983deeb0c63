namespace Quorzel;

/// <summary>Tells that the server cannot be reached. The connection comes back by itself: the button only shows that it is tried.</summary>
public sealed partial class ConnectionLostPopup : Component
{
    const int Dots = 4;

    public QuorzelGenericButton? reconnectButton;
    public Label? buttonText;

    // The button locks itself for longer than a throttle would.
    protected override void WhenStarted() => reconnectButton!.OnClickWithNoThrottle(() => StartRoutine(ReconnectAnimation()));

    /// <summary>A dot a second, where the text ends.</summary>
    IEnumerator<Wait> ReconnectAnimation()
    {
        var text = buttonText!.Text;
        reconnectButton!.interactable = false;
        for (var i = 0; i < Dots; i++)
        {
            buttonText.Text = I18n.IsCurrentLangRTL() ? "." + buttonText.Text : buttonText.Text + ".";
            yield return Wait.Seconds(1);
        }
        buttonText.Text = text;
        reconnectButton.interactable = true;
    }
}
