/*
 * Follows a shared picture from an announcement popup to the clipboard and to a file. Pressing
 * Share hides that button and opens the share sheet; Copy and Save then hand the picture to the
 * window and the device of the host, and closing the sheet brings the button back. A user is put
 * in the store before the popup opens.
 */
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

namespace Quorzel.Client.Tests.Popups;

public sealed class SharingTests : PopupStage
{
    [Fact]
    public void A_picture_of_the_screen_is_copied_or_saved_without_the_button_that_was_pressed()
    {
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 1001, login = "Huda" },
                    user_settings = new UserSettings(),
                }
            )
        );
        CommonPopupsHelper.ShowImageAnnouncementPopup("", null, userType: 1);
        Host.Frames(60);
        var button = Scenes.Find("Share")!;
        var window = (MemoryWindow)Host.Engine.Window;
        Host.Click("Share");
        Host.Until(() => PopupsScheduler.ContainsPopup("share_sheet"), "the sheet");
        Assert.False(button.ActiveSelf);

        Host.Frames(60);
        Host.Click("Copy");
        using var copied = SKBitmap.Decode(window.CopiedPicture);
        // The picture has to cover the whole window, not just the popup.
        Assert.Equal(window.Size, new(copied.Width, copied.Height));
        Host.Click("Save");
        var device = (ScriptedDevice)Host.Engine.Platform.Device;
        Host.Until(() => device.Saved.Count == 1, "the file");
        // Both ways out must deliver the very same bytes, so the file is compared with the copy.
        Assert.Equal(window.CopiedPicture, device.Saved.Single().Value);

        PopupsScheduler.Dismiss("share_sheet");
        Host.Until(() => button.ActiveSelf, "the button");
    }
}
