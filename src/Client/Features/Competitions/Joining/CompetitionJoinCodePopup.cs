using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.CompetitionJoinCodePopup>("Competitions/EnterJoinCodePopup")]

namespace Quorzel;

/// <summary>Takes the code of a competition, and leads into its room. Whoever closes it without one is back at the list.</summary>
sealed class CompetitionJoinCodePopup : GenericPopupRenderer, ITemplate
{
    const int UsualLength = 6;
    const float Room = Theme.PopupWidth - 2 * Theme.Space.InsideWide,
        Between = 20,
        WidestBox = 124;

    public required TextField joinCodeField { get; init; }
    public required Label joinCodePlaceholder { get; init; }
    public required DesignButton submitButton { get; init; }

    static int Length =>
        UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.join_code_length is > 0 and var length ? length : UsualLength;

    public static SceneObject Build()
    {
        var (code, submit, hint) = (
            new CodeField("Code", Length, MathF.Min(WidestBox, (Room + Between) / Length - Between), takesLetters: true),
            new DesignButton("Submit") { Term = "competitions.join_code_popup.go" },
            Theme.Body2.Label(Theme.BrassLight)
        );
        var popup = new CompetitionJoinCodePopup
        {
            joinCodeField = code.Component,
            joinCodePlaceholder = hint,
            submitButton = submit,
        };
        submit.Clicked.Add(popup.SubmitJoinCode);
        return new PopupPanel("EnterJoinCode", "code")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("competitions.join_code_popup.title"),
                PopupPanel.Line("Message", "competitions.join_code_popup.message", Theme.Body2, Theme.Mist),
                code,
                new SceneObject("Hint") { Components = { hint } },
                submit,
            },
        };
    }

    public override void OnPopupDismissed()
    {
        // The right one has led into the room.
        if (UniduxWrapper.State.GetState<CompetitionState>().joinCompetitionCode is null)
            OurSceneManager.GoToScene("AllCompetitions");
    }

    protected override void WhenStarted()
    {
        joinCodeField.ValueChanged.AddListener(ValidateJoinCode);
        joinCodeField.Submitted.AddListener(_ => SubmitJoinCode());
        ValidateJoinCode(joinCodeField.Text);
        joinCodeField.Focus();
    }

    void ValidateJoinCode(string code)
    {
        var left = Length - code.Length;
        submitButton.Interactable = left == 0;
        joinCodePlaceholder.Text =
            left == 0 ? "" : I18n.T("competitions.join_code_popup.format_error_message", "COUNT", $"{left}", count: left);
    }

    void SubmitJoinCode()
    {
        if (joinCodeField.Text.Length == Length)
            CompetitionActions.FindCompetitionByJoinCode(joinCodeField.Text);
    }
}
