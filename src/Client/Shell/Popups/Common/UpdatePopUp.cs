using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

public sealed class UpdatePopupParameters
{
    /// <summary>What is new, in the server's words.</summary>
    public string? Notes { get; set; }
}

/// <summary>Asks for an update. The forced one has no button to put it off.</summary>
public sealed partial class UpdatePopUp : PopupRenderer<UpdatePopupParameters>
{
    public QuorzelGenericButton? button;
    public Label? release_notes;
    public QuorzelGenericButton? laterButton;

    public override void OnPopupLoaded(UpdatePopupParameters parameters)
    {
        release_notes!.Text = parameters.Notes ?? "";
        release_notes.Object.Parent!.SetActive(!string.IsNullOrEmpty(parameters.Notes));
    }

    protected override void WhenStarted()
    {
        button!.OnClickAction(() => SystemBrowser.Open(Publisher.Current.StorePage ?? Publisher.Current.WebSite));
        laterButton.OrNull()?.OnClickAction(() => PopupsScheduler.Dismiss());
    }
}
