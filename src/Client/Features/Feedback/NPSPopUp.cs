/*
 * Builds and runs the popup that asks for a recommendation score. Build creates the component
 * first, since the buttons call its methods, and then places its buttons and text area in the
 * panel. A press on a score goes to RenderRatingButtons, which stores it, reveals the text area
 * and enables the submit button; SubmitRating then passes both to SendNPS. Success closes the
 * popup and shows thanks, while a failure leaves it open with the score and text intact.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.NPSPopUp>("NPSPopup")]

namespace Quorzel;

/// <summary>Asks whether the player would recommend us, from 0 to 10. Once a score is chosen there is room for a word more.</summary>
public sealed class NPSPopUp : Component, ITemplate
{
    /// <summary>
    /// Must equal the name under which AskForOpinion shows the popup, as dismissing goes by name.
    /// </summary>
    const string Popup = "nps_popup";
    /// <summary>
    /// Eleven, because 0 counts as a score. The first row takes 6 of them, 0 to 5, and the second
    /// the remaining 5, 6 to 10.
    /// </summary>
    const int Scores = 11,
        InFirstRow = 6;
    const float ScoreSize = 120,
        SuggestionHeight = 300;

    readonly GenericButton[] allRatingButtons = new GenericButton[Scores];
    readonly TextArea optionalInputField = new("Suggestion", SuggestionHeight) { Term = "nps.suggestion", Object = { ActiveSelf = false } };
    readonly GenericButton submit = new("Submit")
    {
        Surface = Theme.Buttons.Green,
        Term = "feedback.send",
        Interactable = false,
    };
    /// <summary>
    /// Null until a score is chosen, which keeps "no answer" apart from a score of 0.
    /// </summary>
    int? score;
    /// <summary>
    /// True from sending until the response, so a second press meanwhile does not post the score
    /// twice.
    /// </summary>
    bool isSending;

    public static SceneObject Build()
    {
        var popup = new NPSPopUp();
        // The index in the array is the score itself; RenderRatingButtons relies on this to find
        // the chosen button.
        for (var i = 0; i < Scores; i++)
            popup.allRatingButtons[i] = popup.Score(i);
        // Added here and not where the button is made, because a field initializer cannot refer to
        // an instance method.
        popup.submit.Clicked.Add(popup.SubmitRating);
        var panel = new PopupPanel("NPSPopup", "friends")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("nps.title"),
                new Column("RatingButtons", Theme.Space.BetweenTargets)
                {
                    ExpandsWidth = true,
                    Children = { Row(popup.allRatingButtons.AsSpan(0, InFirstRow)), Row(popup.allRatingButtons.AsSpan(InFirstRow)) },
                },
                new Row("Meaning", alignment: Alignment.UpperLeft)
                {
                    Children =
                    {
                        PopupPanel.Line("Worst", "nps.worst", Theme.Caption2, Theme.Mist),
                        new SceneObject("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } },
                        PopupPanel.Line("Best", "nps.best", Theme.Caption2, Theme.Mist),
                    },
                },
                popup.optionalInputField,
                PopupPanel.Buttons(
                    popup.submit,
                    new GenericButton("Close")
                    {
                        Surface = Theme.Buttons.Outline,
                        Term = "nps.later",
                        Clicked = { Close },
                    }
                ),
            },
        };
        // Seen although a press beside the popup does not close it.
        panel.Object.FindDeepChild("CloseButton")!.Name = "CustomCloseButton";
        return panel;
    }

    /// <summary>It is not offered again, whatever becomes of it.</summary>
    protected override void WhenStarted() => UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateNPSShow(false));

    /// <summary>
    /// The span is only a view of the button array, so the rows hold the same buttons that
    /// RenderRatingButtons recolours.
    /// </summary>
    static SceneObject Row(ReadOnlySpan<GenericButton> buttons)
    {
        var row = new Row("Row", Theme.Space.BetweenBlocks, Alignment.MiddleCenter);
        foreach (var button in buttons)
            row.Children.Add(button);
        return row;
    }

    /// <summary>
    /// The handler captures the parameter, so each button reports its own value even though they
    /// are made in a loop.
    /// </summary>
    GenericButton Score(int value) =>
        new(value.ToString(CultureInfo.InvariantCulture))
        {
            Surface = Theme.Row,
            Text = value.ToString(CultureInfo.InvariantCulture),
            Width = ScoreSize,
            Height = ScoreSize,
            Padding = default,
            Clicked = { () => RenderRatingButtons(value) },
        };

    /// <summary>
    /// May run again, as a player can change the score before sending: the loop resets the button
    /// chosen earlier, and the last press counts.
    /// </summary>
    void RenderRatingButtons(int chosen)
    {
        score = chosen;
        for (var i = 0; i < Scores; i++)
            allRatingButtons[i].Surface = i == chosen ? Theme.Buttons.Play : Theme.Row;
        optionalInputField.Object.SetActive(true);
        submit.Interactable = true;
    }

    void SubmitRating()
    {
        // Only a chosen score goes on, 0 included, since the pattern tests for null and not for
        // zero.
        if (score is { } given && !isSending)
            SendNPS(given, optionalInputField.Component.Text);
    }

    void SendNPS(int rating, string suggestion)
    {
        isSending = true;
        QuorzelHandlers.HTTPRequestHandler(
            $"users/{SignedIn.User?.id}/net_promoter_score",
            "post",
            new JObject { ["score"] = rating, ["suggestion"] = suggestion.Trim() },
            (_, response) =>
            {
                // Reset before the status is looked at, so that after an error the player can
                // submit again.
                isSending = false;
                // 304 counts as success beside 200. A missing response has no status and so takes
                // the error path.
                if (response?.StatusCode is not (200 or 304))
                {
                    QuorzelAPI.HandleErrors(response);
                    return;
                }
                PopupsScheduler.Dismiss(Popup);
                PopupsScheduler.Show(
                    new BasePopup("thanks_for_submitting_NPS") { Header = I18n.T("thanks"), Message = I18n.T("feedback_thanks") }
                );
            }
        );
    }

    /// <summary>
    /// Leaves without sending anything, even if a score has been chosen.
    /// </summary>
    static void Close() => PopupsScheduler.Dismiss(Popup);
}
