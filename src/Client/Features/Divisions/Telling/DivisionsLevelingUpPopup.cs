using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

[assembly: Template<Quorzel.Divisions.DivisionsLevelingUpPopup>("Prefabs/Popups/Divisions/DivisionsLevelingUp")]

namespace Quorzel.Divisions;

public sealed class DivisionsLevelingUpPopupParameters
{
    public LevelingUp LevelingUp { get; set; } = new();
}

/// <summary>The old level becomes the new one. Then follows what that has brought.</summary>
sealed class DivisionsLevelingUpPopup : PopupRenderer<DivisionsLevelingUpPopupParameters>, ITemplate
{
    const string ID = "divisions_leveling_up";
    const float IconSize = 420;
    const double fadeDuration = 0.2,
        Growing = 0.4;

    /// <summary>Of the old level and the new one.</summary>
    readonly Sprite?[] icons = new Sprite?[2];
    int stage;
    LevelingUp levelingUp = new();

    public required Label gameNameText { get; init; }
    public required Label divisionNameText { get; init; }
    public required Image divisionImage { get; init; }
    public required SceneObject divisionIconObj { get; init; }
    public required ParticleEmitter particleObj { get; init; }
    public required GenericButton button { get; init; }
    public required TransparencyGroup Everything { get; init; }

    public static SceneObject Build()
    {
        var picture = new Image
        {
            KeepsProportions = true,
            TakesRays = false,
            Color = SKColors.Transparent,
        };
        var popup = new DivisionsLevelingUpPopup
        {
            gameNameText = Theme.Title1.Label(Theme.Ivory),
            divisionNameText = Theme.Display2.Label(Theme.BrassLight),
            divisionImage = picture,
            divisionIconObj = new("Picture") { Transform = { Size = new(IconSize) }, Components = { picture } },
            particleObj = RewardSparks.Burst(),
            button = new("Continue")
            {
                Surface = Theme.Buttons.Play,
                Type = Theme.ButtonL,
                Term = "divisions.leveling_up.continue",
                Object = { ActiveSelf = false },
            },
            Everything = new() { Alpha = 0 },
        };
        popup.button.Component.OnClick(popup.Continue);
        return new PopupPanel("DivisionsLevelingUp", null)
        {
            Components = { popup, popup.Everything },
            Corner = { ActiveSelf = false },
            Children =
            {
                PopupPanel.Header("divisions.leveling_up.title"),
                new SceneObject("Game") { Components = { popup.gameNameText } },
                new SceneObject("Level")
                {
                    Components = { new LayoutElement { PreferredHeight = IconSize } },
                    Children =
                    {
                        popup.divisionIconObj,
                        new SceneObject("Sparks") { Components = { popup.particleObj } },
                    },
                },
                new SceneObject("Division") { Components = { popup.divisionNameText } },
                new Column("Foot")
                {
                    ExpandsWidth = true,
                    Components = { new LayoutElement { MinHeight = Theme.ButtonHeight.Large } },
                    Children = { popup.button },
                },
            },
        };
    }

    /// <summary>Waits until the player has left a table, unless the hand is over there.</summary>
    public static void Show(LevelingUp levelingUp)
    {
        var screen = OurSceneManager.GetActiveScene();
        var isSnoozable =
            screen.Contains("InGame", StringComparison.Ordinal) && !GameStore.InState("after_hands")
            || screen.Contains("Landscape", StringComparison.Ordinal);
        PopupsScheduler.Enqueue(
            new BasePopup<DivisionsLevelingUpPopupParameters>(ID)
            {
                TemplatePath = "Prefabs/Popups/Divisions/DivisionsLevelingUp",
                CloseBackground = false,
                CloseButton = false,
                SnoozeOptions = isSnoozable ? new() : null,
                Parameters = new() { LevelingUp = levelingUp },
            }
        );
    }

    public override void OnPopupLoaded(DivisionsLevelingUpPopupParameters parameters)
    {
        levelingUp = parameters.LevelingUp;
        var info = levelingUp.level_progression_info ?? new();
        gameNameText.Text = GamesHelper.GetGameName(StringHelpers.SnakeToCamel(levelingUp.game_module ?? ""), fix: true);
        divisionNameText.Text = I18n.T(info.old_level_name ?? "");
        StartRoutine(Change(info));
    }

    /// <summary>Texts and button don't wait for pictures for long: some never come.</summary>
    IEnumerator<Wait> Change(LevelProgressionInfo info)
    {
        const double Patience = 3;
        Load(info.old_level_icon, 0);
        Load(info.new_level_icon, 1);
        var until = Time.SinceStart + Patience;
        yield return Wait.Until(() => icons[0] != null && icons[1] != null || Time.SinceStart > until);

        Everything.FadeTo(1, fadeDuration);
        divisionIconObj.Transform.ShakeTurn(1.2, 4, 10, 180).After(0.125);
        divisionIconObj.Transform.ScaleTo(0.5f, 0.45).Ease(Ease.InBack).After(0.25);
        yield return Wait.Seconds(0.7);

        stage = 1;
        ShowIcon();
        particleObj.Play();
        divisionIconObj.Transform.ScaleTo(1, Growing).Ease(Ease.OutBack);
        yield return Wait.Seconds(Growing);

        if (info.new_level_name is { } name)
            divisionNameText.Text = I18n.T(name);
        divisionNameText.Transform.LocalScale = new(0.25f);
        divisionNameText.Transform.ScaleTo(1, 0.33).Ease(Ease.OutBack);
        button.Object.SetActive(true);
    }

    void Load(string? url, int level) => ImageLoader.LoadSprite(url, sprite =>
        {
            if (this == null)
                return;
            icons[level] = sprite;
            ShowIcon();
        });

    void ShowIcon()
    {
        divisionImage.Sprite = icons[stage];
        divisionImage.Color = icons[stage] == null ? SKColors.Transparent : SKColors.White;
    }

    void Continue()
    {
        PopupsScheduler.DismissInQueue(ID);
        if (levelingUp.level_progression_info?.last_claimed_reward_bundle is { } prize && prize.CountNumberOfRewardsInBundle() > 0)
            DivisionsActions.ShowClaimingPopup(prize, withoutFading: true);
    }
}
