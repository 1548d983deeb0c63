using Quorzel.Interface;

namespace Quorzel.SocialGifting;

/// <summary>Says that something is seen by its owner alone, or by nobody here. The owner's leads to the settings.</summary>
static class PrivacyNotice
{
    public static SceneObject Build(string term, bool isLink = false)
    {
        var notice = new GenericButton("PrivacyNotice")
        {
            Surface = Theme.Panel,
            Type = Theme.Body2,
            Height = Theme.ButtonHeight.Medium,
            Icon = "lock",
            IconSize = Theme.IconSize.Small,
            Term = term,
        };
        notice.Object.ActiveSelf = false;
        notice.Button.Enabled = isLink;
        return notice;
    }
}
