/*
 * Walks through two tips about computer partners while the join buttons are hidden. GoNext turns
 * the pages and, after the last, saves a flag that the popup reads on loading. Both ways out end
 * in CloseOnboarding, which hides the tips and brings the buttons back.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;

namespace Quorzel;

/// <summary>Stands in the place of the buttons, until whoever joins with a computer partner for the first time has read it.</summary>
sealed class CompetitionAIOnboarding : Component
{
    const double Fade = 0.25;

    static readonly string[] terms = ["games.with_ai_partner.tip_partner", "games.with_ai_partner.tip_rival"];

    public required LocalizedText tooltip { get; init; }

    /// <summary>
    /// Set by the popup's Build once both exist, and needed before CloseOnboarding runs.
    /// </summary>
    public CompetitionAiJoinPopup? popup { get; set; }

    int pageNo;

    public static SceneObject Build()
    {
        var (text, next, close) = (
            new LocalizedText { Term = terms[0] },
            new DesignButton("Next") { Term = "clubs.ok" },
            new DesignButton("Skip") { Term = "in_competition.popups.entrance_warning.no", Style = ButtonStyle.Outline }
        );
        var onboarding = new CompetitionAIOnboarding { tooltip = text };
        next.Clicked.Add(onboarding.GoNext);
        close.Clicked.Add(onboarding.CloseOnboarding);
        var field = PopupPanel.Field(
            "Introduction",
            new SceneObject("Tip") { Components = { Theme.Body1.Label(Theme.Ivory), text } },
            PopupPanel.Buttons(next, close)
        );
        field.Components.Add(new TransparencyGroup());
        field.Components.Add(onboarding);
        return field;
    }

    /// <summary>Who has read it all never sees it again.</summary>
    public void GoNext()
    {
        // Build already shows page 0. The first press gives 1 and the second tip; the next gives
        // 2, which equals the length of terms, so it goes on to save and fade.
        pageNo++;
        if (pageNo < terms.Length)
        {
            tooltip.Term = terms[pageNo];
            return;
        }
        // Only this path saves the flag, so whoever skips the tips gets them again next time.
        StorageHelper.ES3_Save(StorageHelper.WithAiPartner, "saved");
        Object.Get<TransparencyGroup>()!.FadeTo(0, Fade).OnComplete(CloseOnboarding);
    }

    public void CloseOnboarding()
    {
        Object.SetActive(false);
        popup!.ActiveButtonsTrey(true);
    }
}
