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
        ImageLoader.LoadSpriteToTarget(parameters.ImageLink, ImageTab, ShowPicture);
        if (parameters.URL is { Length: > 0 } url)
            button!.OnClickAction(DeepLinking.IsQuorzelURL(url) ? () => DeepLinking.GoTo(url) : () => SystemBrowser.Open(url));
        username!.Object.SetActive(parameters.UserType != 0);
        if (parameters.UserType == 0)
            return;
        shareBtn!.Object.SetActive(true);
        shareBtn.OnClickAction(OnShareBtnClicked);
        username.Text = RunTimeTextFixer.Fix((parameters.UserType == 1 ? SignedIn.User?.login : SignedIn.User?.player_number) ?? "");
    }

    void ShowPicture(Sprite sprite)
    {
        ImageLoader.RenderImage(ImageTab, sprite);
        if (ImageTab != null)
            ImageTab.Object.Get<LayoutElement>()!.PreferredHeight = MathF.Min(HighestPicture, ImageTab.Transform.Size.X * sprite.Rect.Size.Y / sprite.Rect.Size.X);
    }

    static void OnShareBtnClicked() => NotYet.Tell("Sharing a picture of the screen");
}
