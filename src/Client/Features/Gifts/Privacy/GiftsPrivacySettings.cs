using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;

[assembly: Template<Quorzel.SocialGifting.GiftsPrivacySettings>("SocialGifting/GiftsPrivacySettingsPopup")]

namespace Quorzel.SocialGifting;

/// <summary>Whether others see who gives the player something. Nothing counts before it is saved.</summary>
sealed class GiftsPrivacySettings : Component, ITemplate
{
    User me = null!;

    public required SettingSwitch recentGiftersToggle { get; init; }
    public required SettingSwitch topGiftersToggle { get; init; }
    public required GenericButton saveButton { get; init; }

    public static SceneObject Build()
    {
        var (recent, top) = (new SettingSwitch("Recent"), new SettingSwitch("Top"));
        var save = new GenericButton("Save") { Surface = Theme.Buttons.Green, Term = "social_gifting.privacy.save" };
        return new PopupPanel("GiftsPrivacySettings", "lock")
        {
            Components =
            {
                new GiftsPrivacySettings
                {
                    recentGiftersToggle = recent,
                    topGiftersToggle = top,
                    saveButton = save,
                },
            },
            Children =
            {
                PopupPanel.Header("social_gifting.privacy.title"),
                Row("social_gifting.privacy.recent_gifters", recent),
                Row("social_gifting.privacy.top_gifters", top),
                save,
            },
        };
    }

    public void InitializePopup(User player)
    {
        me = player;
        recentGiftersToggle.Component.isOn = me.gifting_settings is not { show_recent_gifters: false };
        topGiftersToggle.Component.isOn = me.gifting_settings is not { show_top_gifters: false };
        SocialGiftingAnalytics.LogGiftsPrivacySettingsOpen();
    }

    protected override void WhenStarted()
    {
        recentGiftersToggle.Component.AddListener(SocialGiftingAnalytics.LogRecentGiftersPrivacyToggleChanged);
        topGiftersToggle.Component.AddListener(SocialGiftingAnalytics.LogTopGiftersPrivacyToggleChanged);
        saveButton.Component.OnClick(OnSaveButtonClicked);
    }

    void OnSaveButtonClicked()
    {
        GiftsLBHelper.ShowActivityIndicator();
        GiftsActions.UpdatePrivacySettings(recentGiftersToggle.Component.isOn, topGiftersToggle.Component.isOn, (isSaved, settings) =>
        {
            GiftsLBHelper.DismissActivityIndicator();
            GiftsLBHelper.DismissGiftsPrivacySettings();
            if (!isSaved)
            {
                CommonPopupsHelper.ShowSomethingWentWrongPopup();
                return;
            }
            me.gifting_settings = settings;
        });
    }

    static SceneObject Row(string term, SettingSwitch toggle)
    {
        var row = new ListRow(term) { Term = term, End = { toggle } };
        row.Button.Enabled = false;
        row.Title.Wraps = true;
        return row;
    }
}
