using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

public sealed class EndGameReasonPopupParameters
{
    /// <summary>The term of the reason.</summary>
    public string Term { get; set; } = "";
    public Action? Callback { get; set; }
}

/// <summary>Tells why a game has ended. The button closes nothing by itself.</summary>
public sealed partial class EndGameReasonPopup : PopupRenderer<EndGameReasonPopupParameters>
{
    public LocalizedText? description;
    public Button? button;

    public override void OnPopupLoaded(EndGameReasonPopupParameters parameters)
    {
        description!.Term = parameters.Term;
        if (parameters.Callback is { } callback)
            button!.Clicked.AddListener(callback);
    }
}
