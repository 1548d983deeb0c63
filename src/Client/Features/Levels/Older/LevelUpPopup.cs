/*
 * Announces a new level without being handed any parameters. Build lays out the level, the token
 * bonus, two sections with a fixed number of picture slots and a store button. WhenStarted fills
 * them from the signed-in user, the level table in the settings and the cached items, and hides
 * whatever has nothing to show. On dismissal a competition popup may follow.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: Template<Quorzel.LevelUpPopup>("Prefabs/Popups/Games/InGame/LevelUpPopup")]
[assembly: Template<Quorzel.LevelUpPopup>("LevelUpPopupLandscape")]

namespace Quorzel;

/// <summary>Tells the player of a new level, from what the client knows: the tokens that come with it, and what opens now and next.</summary>
public sealed class LevelUpPopup : GenericPopupRenderer, ITemplate
{
    /// <summary>
    /// MuxPopupsHelper queues the popup under this id and the store button dismisses it by the same
    /// one, so both must use this constant.
    /// </summary>
    public const string Id = "level_up_popup";

    /// <summary>
    /// Section makes this many pictures and ShowItems fills as many, so the two stay in step.
    /// </summary>
    const int Slots = 2;
    const float ItemSize = 160,
        StarSize = 240;

    public required Label levelText { get; init; }
    public required QuorzelGenericButton storeButton { get; init; }
    public required SceneObject bonusImg { get; init; }
    public required Label tokensAmount { get; init; }
    public required SceneObject unlockedSection { get; init; }
    public required SceneObject upComingSection { get; init; }

    public static SceneObject Build()
    {
        // The labels are created first because the component and the tree both refer to them.
        var (level, tokens) = (Theme.Display1.Label(Theme.BrassLight), Theme.Headline1.Label(Theme.BrassLight));
        var store = new GenericButton("Store")
        {
            Surface = Theme.Buttons.Green,
            Icon = "store",
            Term = "level_up.store",
        };
        var bonus = new Row("Bonus", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Children =
            {
                new Icon("coin", Theme.Brass, Theme.IconSize.Large),
                new SceneObject("Amount") { Components = { tokens } },
            },
        };
        var (unlocked, next) = (Section("Unlocked", "level_up.unlocked"), Section("UpComing", "level_up.next"));
        var popup = new LevelUpPopup
        {
            levelText = level,
            storeButton = store.Component,
            bonusImg = bonus,
            tokensAmount = tokens,
            unlockedSection = unlocked,
            upComingSection = next,
        };
        return new PopupPanel("LevelUp", icon: null)
        {
            Components = { popup },
            Children =
            {
                new SceneObject("Level")
                {
                    // Picture and number share StarSize, which keeps the number's box as high as
                    // the star it lies on.
                    Components =
                    {
                        new Image
                        {
                            Sprite = Resources.Load<Sprite>("Marks/badge-level"),
                            KeepsProportions = true,
                            TakesRays = false,
                        },
                        new LayoutElement { PreferredHeight = StarSize },
                    },
                    Children =
                    {
                        new SceneObject("Number") { Transform = { Size = new(StarSize) }, Components = { level } },
                    },
                },
                Interface.PopupPanel.Header("level_up.title"),
                bonus,
                unlocked,
                next,
                store,
            },
        };
    }

    /// <summary>Competitions open at one of the levels.</summary>
    public override void OnPopupDismissed()
    {
        // Compares with the level at the time of dismissal and asks for an exact match, so a
        // player beyond that level does not get the competition popup here.
        if (SignedIn.Settings is { celebration_comps: true } settings && SignedIn.User?.level == settings.celebration_comps_level)
            CompetitionPopupsHelper.ShowCompetitionUnlockPopUp();
    }

    protected override void WhenStarted()
    {
        // Without a user the level is 0, for which FindBonus gives null and the bonus row is
        // hidden.
        var level = SignedIn.User?.level ?? 0;
        levelText.Text = level.ToString(CultureInfo.InvariantCulture);
        // Dismisses first and then changes to the store, so the popup is not left open over it.
        storeButton.OnClick(() =>
        {
            PopupsScheduler.Dismiss(Id);
            OurSceneManager.GoToStore("", "default");
        });
        var bonus = FindBonus(level);
        // Null hides the row, while a bonus of 0 would still show it.
        bonusImg.SetActive(bonus is not null);
        tokensAmount.Text = StringHelpers.NumberFormat(bonus ?? 0);
        ShowItems(unlockedSection, level);
        ShowItems(upComingSection, level + 1);
    }

    /// <summary>None for a level that the player has had before.</summary>
    static int? FindBonus(int level)
    {
        // A missing table becomes an empty one, which fails the range check below and gives no
        // bonus.
        var levels = UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.exp_levels ?? [];
        // acc_tokens is a running total and level n stands at index n - 1, so the bonus is a
        // difference: 500 for level 3 less 300 for level 2 gives 200. Level 1 has nothing before
        // it to subtract, and a level beyond the table has no entry.
        return level == SignedIn.User?.max_level && level >= 2 && level <= levels.Length
            ? levels[level - 1].acc_tokens - levels[level - 2].acc_tokens
            : null;
    }

    static void ShowItems(SceneObject section, int level)
    {
        // Takes the first two matches in the order of the cache; further items of that level are
        // not shown.
        var items = StorageHelper.CachedItems.Values.Where(item => item.unlocked_at_level == level).Take(Slots).ToArray();
        // Hides the title along with the pictures when no item belongs to the level.
        section.SetActive(items.Length > 0);
        for (var i = 0; i < Slots; i++)
        {
            // Slots are found by name, counted from 1: i = 0 is Image01. The names must match
            // those given in Section, or the lookup has nothing to return.
            var slot = section.FindDeepChild($"Image0{i + 1}")!;
            // With a single item Image01 shows and Image02 is hidden, so no empty picture takes up
            // room.
            slot.SetActive(i < items.Length);
            if (i < items.Length)
                ImageLoader.LoadSpriteToTarget(items[i].avatar ?? "", slot.Get<Image>()!);
        }
    }

    /// <summary>
    /// Makes the slots without pictures; ShowItems loads those later and decides whether the
    /// section appears at all.
    /// </summary>
    static SceneObject Section(string name, string term)
    {
        var items = new Row("Items", Theme.Space.Inside, Alignment.MiddleCenter);
        for (var i = 1; i <= Slots; i++)
            items.Children.Add(
                new SceneObject($"Image0{i}")
                {
                    Components =
                    {
                        new Image { KeepsProportions = true, TakesRays = false },
                        new LayoutElement { PreferredWidth = ItemSize, PreferredHeight = ItemSize },
                    },
                }
            );
        var section = Interface.PopupPanel.Field(name, Interface.PopupPanel.Line("Title", term, Theme.Title3, Theme.Ivory), items);
        return section;
    }
}
