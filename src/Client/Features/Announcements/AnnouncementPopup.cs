using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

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
            ImageTab.Object.Get<LayoutElement>()!.PreferredHeight = MathF.Min(
                HighestPicture,
                ImageTab.Transform.Size.X * sprite.Rect.Size.Y / sprite.Rect.Size.X
            );
    }

    /// <summary>The picture is without the button.</summary>
    void OnShareBtnClicked()
    {
        shareBtn!.Object.SetActive(false);
        ShareSheetController.Sharing.ShareScreenshot("", () => shareBtn.OrNull()?.Object.SetActive(true));
    }
}
