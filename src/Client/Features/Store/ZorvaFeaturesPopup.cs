using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Store.ZorvaFeaturesPopup>(Quorzel.Store.ZorvaFeaturesPopup.TemplatePath)]

namespace Quorzel.Store;

/// <summary>The player as a premium member, and what members may do.</summary>
sealed class ZorvaFeaturesPopup : Component, ITemplate
{
    public const string TemplatePath = "Store/ZorvaFeaturesPopup";

    const string Id = "learn_more_popup";
    const float PictureSize = 240;

    public required AvatarNewUI avatarNew { get; init; }
    public required LoginTextUI loginNew { get; init; }

    public static void Open() => PopupsScheduler.Show(new BasePopup(Id) { TemplatePath = TemplatePath });

    public static SceneObject Build()
    {
        var (picture, name) = (new PlayerPicture(PictureSize), new PlayerName(Theme.Title1));
        picture.Pressed = static () => { };
        return new PopupPanel("ZorvaFeatures", "crown")
        {
            Components =
            {
                new ZorvaFeaturesPopup { avatarNew = picture.Component, loginNew = name.Component },
            },
            Children =
            {
                PopupPanel.Header("store.store_items.zorva"),
                new Column("Member", Theme.Space.Inside, Alignment.MiddleCenter) { Children = { picture, NamePlate.Around(name) } },
                PopupPanel.Field("Body", PopupPanel.Line("Message", "store.zorva_features", Theme.Body1, Theme.Ivory)),
                PopupPanel.Buttons(new DesignButton("Done") { Term = "done", Clicked = { static () => PopupsScheduler.Dismiss(Id) } }),
            },
        };
    }

    /// <summary>The name shows what membership alone does to it.</summary>
    protected override void WhenStarted()
    {
        if (SignedIn.User?.Clone() is not { } member)
            return;
        avatarNew.SetUser(member);
        (member.active_custom_items, member.featurebits, member.zorva_left) = ("{}", 255, 1);
        loginNew.SetUser(member, ItemsHelpers.DARK_BACKGROUND);
    }
}
