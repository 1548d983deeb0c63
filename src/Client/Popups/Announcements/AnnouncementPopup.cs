using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

public sealed class AnnouncementPopupParameters
{
    public string ImageLink { get; set; } = "";
    /// <summary>Where a tap on the picture leads; may be empty.</summary>
    public string? URL { get; set; }
    /// <summary>0 shows no name, 1 the player's login, any other the player's number.</summary>
    public int UserType { get; set; }
}

/// <summary>A picture that the server wants players to see.</summary>
public sealed partial class AnnouncementPopup : PopupRenderer<AnnouncementPopupParameters>
{
    public Image? ImageTab;
    public QuorzelGenericButton? button;
    public QuorzelGenericButton? shareBtn;
    public Label? username;

    public override void OnPopupLoaded(AnnouncementPopupParameters parameters)
    {
        ImageLoader.LoadSpriteToTarget(parameters.ImageLink, ImageTab);
        if (parameters.URL is { Length: > 0 } url)
            button!.OnClickAction(DeepLinking.IsQuorzelURL(url) ? () => DeepLinking.GoTo(url) : () => SystemBrowser.Open(url));
        username!.Text = "";
        if (parameters.UserType == 0)
            return;
        shareBtn!.Object.SetActive(true);
        shareBtn.OnClickAction(OnShareBtnClicked);
        username.Text = RunTimeTextFixer.Fix((parameters.UserType == 1 ? SignedIn.User?.login : SignedIn.User?.player_number) ?? "");
    }

    static void OnShareBtnClicked() => NotYet.Say("Sharing a picture of the screen");
}
