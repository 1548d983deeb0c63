/*
 * Holds the summary back until the end of the game has been explained. Enabling starts Explain,
 * which waits for the table and the state "after_hands", then shows the reason, if there is one,
 * until it has been read. A watcher goes straight on to ClosePopup after a short delay; a player
 * first gets the effect and stars that the game asks for. ClosePopup marks the module and raises
 * the state event, by which others learn that the summary may come.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.PreSummaryPopUp>("Prefabs/Popups/Games/All/PreSummaryPopUp")]

namespace Quorzel;

/// <summary>Lies between the last move and the summary: tells why the game has ended, and honours the winners.</summary>
sealed class PreSummaryPopUp : Component, ITemplate
{
    const float BeforeSummary = 0.5f, EffectLasts = 3;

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
        // Without a game, or in any other scene, nothing is marked or raised. This matters because
        // disabling also leads here, as when the table is being left.
        if (GameStore.gameModule is not { } module || OurSceneManager.GetActiveScene() is not ("InGame" or "InGameLandscape"))
            return;
        // Set before the event, so that its listeners already find the mark when they look.
        module.preSummaryDisplayed = true;
        GameEventManager.TriggerEvent("change:gs:state");
    }

    public void CompletePreSummary() => CallLater(ClosePopup, BeforeSummary);

    /// <param name="customConffeti">Instead of the usual stars.</param>
    public void PlayConfetti(Template? customConffeti)
    {
        if (GameStore.IsArena())
            return;
        var stars = customConffeti == null ? winnerParticle : customConffeti;
        foreach (var winner in GameStore.Read("final_result.winners") as JArray ?? [])
        {
            // The result names real seats, while the tags follow screen seats. A winner at screen
            // seat 2 is looked up as "Player2"; seat 0 has a tag of its own when the player sits
            // there.
            var seat = GameStore.MapIndexToUIIndex((int)winner[0]!);
            var anchor = Scenes.FindWithTag(seat == 0 && GameStore.IAmPlaying() ? "Player0Playing" : $"Player{seat}");
            if (anchor is not null)
                stars.OrNull()?.Create(anchor);
        }
        GameStore.gameModule?.PlayGameSound("zodada_deal_winner", false, 0);
    }

    protected override void WhenEnabled() => Routines.Start(Explain(), GameStore.GAME_COROUTINES);

    /// <summary>
    /// A popup taken away before its time still lets the summary come.
    /// </summary>
    protected override void WhenDisabled() => ClosePopup();

    IEnumerator<Wait> Explain()
    {
        while (Scenes.FindFirst<InGameData>() is null || !GameStore.InState("after_hands"))
            yield return Wait.NextFrame;

        if (GameStore.Read("game_end_reason_localized").ToText() is { Length: > 0 } reason)
        {
            // The callback shares this variable with the routine, which looks at it once per frame
            // and goes on when it turns true.
            var isRead = false;
            ShowEndGameReasonPopup(reason, () => isRead = true);
            while (!isRead)
                yield return Wait.NextFrame;
        }
        // Asked after the wait, as the popup may have been destroyed while the reason was being
        // read.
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
            Resources.Load<Template>($"Prefabs/Popups/Games/PreSummaryEffects/{GameStore.GetGameModuleName()}PreSummaryEffect")?.Create(Object);
        if (module.HasConfettiPreSummary())
            PlayConfetti(null);
        // CompletePreSummary adds its own delay, so the summary is released after 3 + 0.5 with an
        // effect and after 0 + 0.5 without one.
        CallLater(CompletePreSummary, hasEffect ? EffectLasts : 0);
    }

    static void ShowEndGameReasonPopup(string term, Action callback) =>
        PopupsScheduler.Show(new BasePopup<EndGameReasonPopupParameters>("game_end_reason_localized")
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
        });
}
