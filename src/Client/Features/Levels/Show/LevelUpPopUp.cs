using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.LevelUp;

public sealed class LevelUpPopupParameters
{
    public RewardBundle? Reward { get; set; }
    public int NewLevel { get; set; }

    /// <summary>Leads to what has opened at this level.</summary>
    public Action? DismissAction { get; set; }
}

/// <summary>
/// Celebrates a new level: the numbers count up to it, its rewards come in one by one and fly to the player's picture. A tap
/// shortens all that until the rewards lie there.
/// </summary>
sealed partial class LevelUpPopUp : PopupRenderer<LevelUpPopupParameters>
{
    const double BackgroundFade = 0.3,
        BeforeSound = 0.2,
        BeforeNumbers = 0.3,
        HintFade = 2,
        Move = 0.167,
        ExitFade = 0.6,
        RewardsRest = 0.7,
        BeforeFlight = 0.3,
        BetweenFlights = 0.1,
        LastFade = 0.3;

    const string Numbers = "Main",
        Line = "Devider",
        Music = "LevelUp/level_up_music",
        Start = "LevelUp/level_up_sfx",
        PrizeAppears = "LevelUp/level_up_prize_appear";

    RewardBundle rewardBundle = new();
    Action? dismissAction;
    bool hasCounted,
        playerIsSkippingFlow,
        isLeaving;

    /// <summary>0 once the player has had enough: each wait becomes a frame, and each motion a jump.</summary>
    int flowCoefficient = 1;

    public override void OnPopupLoaded(LevelUpPopupParameters parameters)
    {
        (rewardBundle, dismissAction) = (parameters.Reward ?? new(), parameters.DismissAction);
        Crest.Transform.LocalPosition = new(0, Theme.Space.Inside, 0);
        SoundManager.Prepare(Music, Start, PrizeAppears);
        foreach (var part in new[] { Plate, Laurel, Ribbon, Glow })
            part.Get<Image>()!.Prepare(part.Get<Image>()!.Sprite);
        whole.Alpha = 0;
        whole.FadeTo(1, BackgroundFade).OnComplete(() => StartRoutine(Celebrate(parameters.NewLevel)));
    }

    public override void OnPopupDismissed() => dismissAction?.Invoke();

    protected override void WhenCreated()
    {
        Skip.Clicked.AddListener(SkipAnimation);
        Collect.OnClick(ShowAvatar);
    }

    /// <summary>The level and the two before it, in place of the words that the animation holds.</summary>
    static string ModifyLottieJson(TextFile file, int newLevel) =>
        file
            .Text.Replace("NextLevel", Digits(newLevel), StringComparison.Ordinal)
            .Replace("CurrentLevel", Digits(newLevel - 1), StringComparison.Ordinal)
            .Replace("PreviousLevel", Digits(newLevel - 2), StringComparison.Ordinal);

    static string Digits(int level) => level.ToString(CultureInfo.InvariantCulture);

    IEnumerator<Wait> Celebrate(int newLevel)
    {
        SoundManager.PlaySound(Music);
        yield return Wait.Seconds(BeforeSound);
        Sound(Start);
        yield return Wait.Seconds(BeforeNumbers);
        ShowCrest();
        hint.FadeTo(0.6f, HintFade).Ease(Ease.InOutSine).OnComplete(() => Skip.Object.SetActive(!Exit.IsActive));
        var file = Resources.Load<TextFile>(I18n.IsCurrentLangRTL() ? "Animations/LevelUp/CountArabic" : "Animations/LevelUp/Count");
        if (file != null)
        {
            Animations.GetSkottiePlayer(Numbers)!.OnAnimationFinished += _ => hasCounted = true;
            Animations.PlayAnimation(ModifyLottieJson(file, newLevel), Numbers, "None");
            yield return Wait.Until(() => hasCounted);
        }
        Glow.SetActive(true);
        Crest.Transform.LocalMoveYTo(CrestHeight, Move * flowCoefficient).Ease(Ease.InOutSine);
        yield return Pause(Move);
        if (Resources.Load<TextFile>("Animations/LevelUp/Line") is { } line)
        {
            Animations.GetSkottiePlayer(Line)!.Object.SetActive(true);
            Animations.PlayAnimation(line.Text, Line, "ShortTitle");
        }
        rewardText.Object.SetActive(true);
        rewardText.Transform.LocalScale = new(0);
        rewardText.Transform.ScaleTo(1, Move * flowCoefficient).Ease(Ease.OutBack);
        yield return Pause(Move);
        yield return StartRoutine(AllRewards.RenderFlow(rewardBundle, Pause, () => Sound(PrizeAppears)));
        yield return Pause(RewardsRest);
        ShowExitButton();
    }

    Wait Pause(double seconds) => flowCoefficient == 0 ? Wait.NextFrame : Wait.Seconds(seconds);

    void Sound(string path)
    {
        if (!playerIsSkippingFlow)
            SoundManager.PlaySound(path);
    }

    void SkipAnimation()
    {
        Skip.Object.SetActive(false);
        playerIsSkippingFlow = true;
        flowCoefficient = 0;
        if (!hasCounted)
            Animations.GetSkottiePlayer(Numbers)!.SetState("IdleFinish");
        Animations.GetSkottiePlayer(Numbers)!.Play();
        SoundManager.StopSound();
    }

    void ShowExitButton()
    {
        Skip.Object.SetActive(false);
        hint.FadeTo(0, Move * flowCoefficient);
        Exit.SetActive(true);
        var face = Exit.Get<TransparencyGroup>()!;
        face.Alpha = 0;
        face.FadeTo(1, ExitFade * flowCoefficient);
    }

    void ShowAvatar()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        PopupsScheduler.NoteSeen();
        Exit.SetActive(false);
        Player.Appear();
        StartRoutine(MoveRewardsTowardAvatar());
    }

    IEnumerator<Wait> MoveRewardsTowardAvatar()
    {
        foreach (var panel in AllRewards.Rows.Panels)
            panel.UnRenderTextAndVfxVisual();
        yield return Pause(BeforeFlight);
        foreach (var panel in AllRewards.Rows.Panels.Reverse())
        {
            panel.UnRender(Player);
            Sound("LevelUp/level_up_prize_obtain");
            yield return Pause(BetweenFlights);
        }
        yield return Pause(BeforeFlight);
        whole.FadeTo(0, LastFade).OnComplete(() => PopupsScheduler.Dequeue());
    }
}
