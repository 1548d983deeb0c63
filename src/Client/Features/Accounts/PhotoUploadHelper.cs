/*
 * Replaces the picture upload popup with an error that names the size limit, for example "5" and
 * "MB" for the arguments 5 and "MB".
 */
using System.Globalization;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Helpers;

/// <summary>For everybody who uploads pictures.</summary>
public static class PhotoUploadHelper
{
    /// <param name="sizeUnit">"KB" or "MB".</param>
    public static void PhotoExceedLimitsPopUp(int photoMaxSize, string sizeUnit)
    {
        // Dismissed first, so that the error does not appear while the upload popup is still open.
        PopupsScheduler.Dismiss("upload_image_popUp");
        PopupsScheduler.Show(
            new BasePopup("upload_profile_picture_error")
            {
                Header = I18n.T("error"),
                Message = I18n.T(
                    "settings.upload_photo_exceeds_limit_error",
                    new Dictionary<string, string> { ["SIZE"] = photoMaxSize.ToString(CultureInfo.InvariantCulture), ["UNIT"] = sizeUnit }
                ),
            }
        );
    }
}
