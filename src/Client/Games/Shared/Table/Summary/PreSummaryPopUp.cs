using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.PreSummaryPopUp>("Prefabs/Popups/Games/All/PreSummaryPopUp")]

namespace Quorzel;

/// <summary>Lies between the last move and the summary: tells why the game has ended, and honours the winners.</summary>
public sealed class PreSummaryPopUp : Component, ITemplate
{
    const string ReasonPopup = "game_end_reason_localized";
    const float BeforeSummary = 0.5f,
        BeforeEnding = 2,
        EffectLasts = 3;

    /// <summary>When another game has come to the table, this end is no longer its business.</summary>
    long? game;

    /// <summary>Placed at each winner's seat.</summary>
    public Template? winnerParticle = Resources.Load<Template>(WinnerStars.Path);

    public static SceneObject Build()
    {
        var popup = new SceneObject("PreSummaryPopUp") { Components = { new PreSummaryPopUp() } };
        popup.Transform.Fill();
        return popup;
    }

    /// <summary>Lets the summary come. Whoever calls it again changes nothing.</summary>
    public void ClosePopup()
    {
        if (
            GameStore.gameModule is not { } module
            || GameStore.GameID != game
            || OurSceneManager.GetActiveScene() is not ("InGame" or "InGameLandscape")
        )
            return;
        module.preSummaryDisplayed = true;
        GameEventManager.TriggerEvent("change:gs:state");
    }

    public void CompletePreSummary()
    {
        if (!HasWonCompetition)
        {
            CallLater(ClosePopup, BeforeSummary);
            return;
        }
        var cup = KelvoCompetitionWinAnimation.Build();
        Object.Parent!.Children.Add(cup);
        cup.Get<KelvoCompetitionWinAnimation>()!.Play(ClosePopup);
    }

    /// <param name="delay">In seconds.</param>
    public void CompletePreSummary(float delay) => CallLater(CompletePreSummary, delay);

    /// <summary>For the endings of games: tells who has given up. The summary waits until that is read.</summary>
    public void ShowResign() =>
        Tell(ResignSummaryPopup.Path, GameStore.iAmWinner() ? "ingame.resign_opponent_from_the_game" : "ingame.resign_you_from_the_game");

    /// <summary>For the endings of games: tells how it has come, once that was seen. The summary waits until that is read.</summary>
    /// <param name="popup">The template of an <see cref="EndingPopup"/>.</param>
    public void Tell(string popup, string term) => Routines.Start(TellLater(popup, term), GameStore.GAME_COROUTINES);

    /// <param name="customConffeti">Instead of the usual stars.</param>
    public void PlayConfetti(Template? customConffeti)
    {
        if (GameStore.IsArena())
            return;
        var stars = customConffeti == null ? winnerParticle : customConffeti;
        foreach (var winner in GameStore.Read("final_result.winners") as JArray ?? [])
        {
            var seat = GameStore.MapIndexToUIIndex((int)winner[0]!);
            var anchor = Scenes.FindWithTag(seat == 0 && GameStore.IAmPlaying() ? "Player0Playing" : $"Player{seat}");
            if (anchor is not null)
                stars.OrNull()?.Create(anchor);
        }
        GameStore.gameModule?.PlayGameSound("zodada_deal_winner", false, 0);
    }

    static bool HasWonCompetition =>
        SignedIn.Settings is { competition_wining_animation: true }
        && (bool)GameStore.Read("competition_final_round", false)
        && !(bool)GameStore.Read("reward_bundle_enabled", false)
        && GameStore.iAmWinner()
        && !FinalResult.IsDraw;

    protected override void WhenCreated() => game = GameStore.GameID;

    protected override void WhenEnabled() => Routines.Start(Explain(), GameStore.GAME_COROUTINES);

    protected override void WhenDisabled() => ClosePopup();

    IEnumerator<Wait> Explain()
    {
        while (Scenes.FindFirst<InGameData>() is null || !GameStore.InState("after_hands"))
            yield return Wait.NextFrame;

        if (GameStore.Read("game_end_reason_localized").ToText() is { Length: > 0 } reason)
        {
            var isRead = false;
            ShowEndGameReasonPopup(reason, () => isRead = true);
            // Whatever else closes it must not keep the summary away.
            while (!isRead && PopupsScheduler.ContainsPopup(ReasonPopup))
                yield return Wait.NextFrame;
        }
        if (this == null)
            yield break;
        if (!GameStore.IAmPlaying())
        {
            CallLater(ClosePopup, BeforeSummary);
            yield break;
        }
        var module = GameStore.gameModule!;
        var hasEffect = module.HasCustomEffect();
        if (hasEffect)
            Resources
                .Load<Template>($"Prefabs/Popups/Games/PreSummaryEffects/{GameStore.GetGameModuleName()}PreSummaryEffect")
                ?.Create(Object);
        if (module.HasConfettiPreSummary())
            PlayConfetti(null);
        module.Conclude(this, hasEffect ? EffectLasts : 0);
    }

    static void ShowEndGameReasonPopup(string term, Action callback) =>
        PopupsScheduler.Show(
            new BasePopup<EndGameReasonPopupParameters>(ReasonPopup)
            {
                TemplatePath = "Prefabs/Popups/Games/EndGameReasonPopup",
                Parameters = new()
                {
                    Term = term,
                    Callback = () =>
                    {
                        callback();
                        PopupsScheduler.DismissAll();
                    },
                },
                CloseBackground = false,
                CloseButton = false,
                BackgroundColor = DesignConsts.NONE,
            }
        );

    IEnumerator<Wait> TellLater(string popup, string term)
    {
        yield return Wait.Seconds(BeforeEnding);
        if (this != null)
            Resources.Load<Template>(popup)!.Create(Object).Get<EndingPopup>()!.Init(term);
    }
}
