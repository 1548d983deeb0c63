using FM;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ThankYouRatingPopUp>("Prefabs/Popups/ThankYouRatingPopUp")]

namespace Quorzel;

/// <summary>After a rating: the way to the store, or to the form in which players write to us. Queue it, and tell it the rating.</summary>
public sealed class ThankYouRatingPopUp : Component, ITemplate
{
    public required RatingStars stars { get; init; }

    int givenRate;
    string uuid = "";

    public static SceneObject Build()
    {
        var field = RatingStars.Build(out var stars);
        stars.IsLocked = true;
        var popup = new ThankYouRatingPopUp { stars = stars };
        return new PopupPanel("ThankYouRatingPopUp", "star")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("rating.thanks"),
                field,
                PopupPanel.Buttons(
                    new GenericButton("WriteReview")
                    {
                        Surface = Theme.Buttons.Green,
                        Term = "rating.write_review",
                        Clicked = { popup.Submit },
                    },
                    new GenericButton("Later")
                    {
                        Surface = Theme.Buttons.Outline,
                        Term = "rating.no",
                        Clicked = { popup.Close },
                    }
                ),
            },
        };
    }

    public void SetStars(int rate, string uuid)
    {
        (givenRate, this.uuid) = (rate, uuid);
        stars.Show(rate);
    }

    void Submit()
    {
        PopupsScheduler.Dequeue();
        var page = RateBox.Rate(givenRate);
        QuorzelHandlers.VarduneLog(new ThankYouRatingPopupEvent("write_review", uuid, givenRate));
        if (givenRate < RatingPopup.Threshold)
            FeedbackHelper.ShowFeedBackPopUp(FeedbackHelper.Categories.ThankYouRatingFeedback);
        else if (page != "")
            SystemBrowser.Open(page);
    }

    void Close()
    {
        QuorzelHandlers.VarduneLog(new ThankYouRatingPopupEvent("write_review_dismissed", uuid));
        RateBox.OptOut();
        PopupsScheduler.Dequeue();
    }
}
