using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Generic;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.EditProfilePopup>("EditProfilePopup")]

namespace Quorzel;

/// <summary>The order of the older profile's sections, and whether others see the collectables.</summary>
sealed class EditProfilePopup : PopupRenderer<EditProfilePopupParameters>, ITemplate
{
    public const string Id = "edit_player_profile_popup";

    static readonly string[] sections = ["badges", "gifts", "collectables"];

    public required ReorderableList Sections { get; init; }
    public required QuorzelGenericToggle hideCollectablesToggle { get; init; }

    LoadProfile? profile;
    bool isSaving;

    public static SceneObject Build()
    {
        var order = new OrderedRows("Sections")
        {
            Rows =
            [
                ("badges", "profile.badges"),
                ("gifts", "social_gifting.gifts"),
                ("collectables", "profile.collectables_section_title"),
            ],
        };
        var (shows, save) = (new SettingSwitch("ShowCollectables"), new DesignButton("Save") { Term = "user_profile.save_changes" });
        var popup = new EditProfilePopup { Sections = order.Component, hideCollectablesToggle = shows.Component };
        save.Clicked.Add(popup.UpdateProfileSettings);
        return new PopupPanel("EditProfile", "edit")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("user_profile.editing.profile_layout"),
                order,
                new ListRow("Collectables")
                {
                    Icon = "shelf",
                    Term = "user_profile.show_collectables_section",
                    End = { shows },
                    Clicked = { () => shows.Component.thisButton!.Clicked.Raise() },
                },
                save,
            },
        };
    }

    public override void OnPopupLoaded(EditProfilePopupParameters parameters) => profile = parameters.Profile;

    protected override void WhenStarted()
    {
        hideCollectablesToggle.AddListener(isOn =>
            ToastMessage.ShowDynamicToast(
                I18n.T(isOn ? "profile.collectables.section_has_been_shown_title" : "profile.collectables.section_has_been_hidden_title")
            )
        );
        UniduxWrapper.Follow(
            this,
            state => state.GetState<GlobalState>().PlayerProfile,
            player => LoadProfileSortingSettings(player?.profile_settings)
        );
    }

    void LoadProfileSortingSettings(ProfileSettings? settings)
    {
        hideCollectablesToggle.isOn = settings?.collectables is not { enabled: false };
        Setting?[] places = [settings?.badges, settings?.gifts, settings?.collectables];
        foreach (
            var (i, name) in sections
                .Index()
                .OrderBy(section => places[section.Index]?.order ?? section.Index)
                .Select(section => section.Item)
                .Index()
        )
            Item(name).SetOrder(i);
    }

    void UpdateProfileSettings()
    {
        if (isSaving || UniduxWrapper.State.GetState<GlobalState>().PlayerProfile is not { } player)
            return;
        isSaving = true;
        var settings = new ProfileSettings
        {
            badges = new() { order = Item("badges").GetOrder(), enabled = true },
            gifts = new() { order = Item("gifts").GetOrder(), enabled = true },
            collectables = new() { order = Item("collectables").GetOrder(), enabled = hideCollectablesToggle.isOn },
            // These are changed elsewhere.
            show_bio = player.profile_settings is { show_bio: true },
            allow_enlarge_avatar = player.profile_settings is { allow_enlarge_avatar: true },
        };
        PlayerProfileActions.UpdateProfileSectionsSorting(settings, isDone =>
        {
            if (isDone)
            {
                player.profile_settings = settings;
                profile.OrNull()?.SetUser(player);
                UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.UpdatePlayerProfile(player));
            }
            PopupsScheduler.Dismiss(Id);
        });
    }

    ReorderableListItem Item(string name) =>
        Sections.Object.GetAllInChildren<ReorderableListItem>().Single(item => item.identifier == name);
}

public sealed class EditProfilePopupParameters
{
    public LoadProfile? Profile { get; set; }
}
