/*
 * Runs the feedback form and sends what the player wrote. OnPopupLoaded stores the category,
 * WhenStarted fills in a default and connects the send button, and SelectSentiment keeps the
 * chosen face until SendFeedback reads it. WhenStarted relies on the parameters being there
 * already, since it tests the category. The form closes only after the server accepts, so a failed
 * attempt keeps the text.
 */
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

namespace Quorzel;

/// <summary>What the player thinks: a face and a text.</summary>
public sealed partial class FeedbackPopup : PopupRenderer<FeedbackPopupParameters>
{
    /// <summary>
    /// NoSentiment lies outside the face indexes, which start at 0. It is also what the server
    /// receives when no face was chosen.
    /// </summary>
    const int BetweenClicks = 3000,
        NoSentiment = -1;
    const float ChosenScale = 1.25f,
        ScaleAtWideTables = 0.75f;
    const byte OtherAlpha = 64;

    public required IReadOnlyList<Image> SentimentEmotes { get; init; }
    public required TextField inputField { get; init; }
    public required Button submitButton { get; init; }
    public required Transform panel { get; init; }

    int sentimentValue = NoSentiment;
    string category = "",
        subCategory = "";

    /// <summary>What feedback is about that belongs to no feature.</summary>
    internal static string Edition => "Engine $" + DeviceHelper.APP_NAME;

    public override void OnPopupLoaded(FeedbackPopupParameters parameters)
    {
        (category, subCategory) = (parameters.Category, parameters.SubCategory);
        parameters.OnShowCallback?.Invoke(Object);
    }

    public void SelectSentiment(int i)
    {
        sentimentValue = i;
        SetSentimentEmotes();
    }

    protected override void WhenStarted()
    {
        // The category is empty when the form was opened without one, and the edition then stands
        // in for it.
        if (category == "")
            category = Edition;
        if (LocalConsts.landscapeScenes.Contains(OurSceneManager.GetActiveScene()))
            panel.LocalScale = new(ScaleAtWideTables);
        // The throttle keeps quick repeated presses from sending the same feedback several times.
        EventsManager.Throttle(submitButton, SendFeedback, BetweenClicks);
        SetSentimentEmotes();
    }

    void SetSentimentEmotes()
    {
        for (var i = 0; i < SentimentEmotes.Count; i++)
        {
            // Until a face is chosen, none counts as other and they stay opaque at scale 1. With
            // sentimentValue 3, face 3 grows to 1.25 and the other four fade to alpha 64 of 255.
            var isOther = sentimentValue != NoSentiment && sentimentValue != i;
            SetEmote(
                SentimentEmotes[i],
                SKColors.White.WithAlpha(isOther ? OtherAlpha : byte.MaxValue),
                sentimentValue == i ? ChosenScale : 1
            );
        }
    }

    static void SetEmote(Image emote, SKColor color, float scale)
    {
        emote.Color = color;
        emote.Transform.LocalScale = new(scale);
    }

    void SendFeedback()
    {
        // Text is required but a face is not. Blank text sends nothing and puts the cursor in the
        // field instead.
        if (string.IsNullOrWhiteSpace(inputField.Text))
        {
            inputField.Focus();
            return;
        }
        var opinion = FeedbackHelper.WithDevice(
            new()
            {
                ["category"] = category,
                ["feedback"] = inputField.Text,
                ["mob_number"] = "",
                ["sentiment"] = sentimentValue,
                ["sub_category"] = subCategory,
            }
        );
        QuorzelHandlers.HTTPRequestHandler("api/v3/feedback/feedback", "post", opinion, (_, response) =>
        {
            // A missing response counts as a failure too. The form is not dismissed here, so the
            // player can try again.
            if (response is not { IsSuccess: true })
            {
                PopupsScheduler.Show(new BasePopup("feedback_fails") { Message = I18n.T("error_occurred") });
                return;
            }
            // Must be the name under which FeedbackHelper queued the form, or it would stay open
            // behind the thanks.
            PopupsScheduler.DismissInQueue("feedback_popup");
            PopupsScheduler.Show(new BasePopup("feedback_done") { Message = I18n.T("feedback_thanks") });
        });
    }
}
