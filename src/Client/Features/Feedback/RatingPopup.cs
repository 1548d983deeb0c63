using FM;
using Quorzel.Shared.UI.Popups.Core;

[assembly: AtLoad<Quorzel.RatingPopup>]

namespace Quorzel;

public sealed class RatingPopupParameters
{
    /// <summary>The server's name for this request, or empty.</summary>
    public string Uuid { get; set; } = "";
}

/// <summary>Asks for one to five stars. Who is content is led to the store, anybody else may tell us why.</summary>
public sealed partial class RatingPopup : PopupRenderer<RatingPopupParameters>, IAtLoad
{
    const int UsualThreshold = 5;

    static readonly PerRun<IStoreReview> store = new(() => new StorePage());

    public required RatingStars stars { get; init; }
    public required Button submitBtn { get; init; }

    string uuid = "";
    int givenRate;
    bool isSubmitted;
    string? playReviewInfo;

    internal static IStoreReview Store
    {
        get => store.Value;
        set => store.Value = value;
    }

    /// <summary>From how many stars on a rating may lead to the store.</summary>
    internal static int Threshold => SignedIn.Settings?.min_rating_stars is > 0 and var least ? least : UsualThreshold;

    static void IAtLoad.AtLoad() => MuxReceiver.Handle("showReviewPopup", frame => Ask(frame.Count > 1 ? frame[1].ToText() : ""));

    /// <summary>Waits until no game is played, and nothing else is open.</summary>
    internal static void Ask(string uuid) =>
        PopupsScheduler.Enqueue(
            new BasePopup<RatingPopupParameters>(RateBox.POPUP_ID)
            {
                TemplatePath = "Prefabs/Popups/RatingPopUp",
                CloseBackground = false,
                Parameters = { Uuid = uuid },
                SnoozeOptions = new() { ComesAlone = true },
            }
        );

    public override void OnPopupLoaded(RatingPopupParameters parameters)
    {
        uuid = parameters.Uuid;
        QuorzelHandlers.VarduneLog(new RatingPopupEvent("rating_shown", uuid));
    }

    public override void OnPopupDismissed()
    {
        if (!isSubmitted)
            QuorzelHandlers.VarduneLog(new RatingPopupEvent("rating_dismissed", uuid));
    }

    protected override void WhenStarted()
    {
        Store.Request(
            (review, error) =>
            {
                playReviewInfo = review;
                if (review is null)
                    Analytics.Log(error ?? "");
            }
        );
        stars.Chosen.AddListener(RefreshRate);
        submitBtn.Interactable = false;
        submitBtn.Clicked.AddListener(Submit);
    }

    void RefreshRate(int rate)
    {
        givenRate = rate;
        submitBtn.Interactable = true;
    }

    void Submit()
    {
        if (isSubmitted)
            return;
        isSubmitted = true;
        QuorzelHandlers.HTTPRequestHandler(
            "api/v3/feedback/rating_feedback",
            "post",
            FeedbackHelper.WithDevice(new() { ["rate"] = givenRate }),
            null
        );
        QuorzelHandlers.VarduneLog(new RatingPopupEvent("rating_given", uuid, givenRate));
        QuorzelHandlers.VarduneLog(new ThankYouRatingPopupEvent("write_review", uuid, givenRate));
        if (playReviewInfo is { } review)
        {
            if (givenRate < Threshold)
                FeedbackHelper.ShowFeedBackPopUp(FeedbackHelper.Categories.RatingPopupFeedback);
            else
                ShowReview(review);
        }
        PopupsScheduler.DismissInQueue(RateBox.POPUP_ID);
    }

    static void ShowReview(string review) => Store.Launch(review, error =>
        {
            if (error is null)
                RateBox.NoteRated();
            else
                Analytics.Log(error);
        });
}

public class RatingPopupEvent(string name, string uuid, int rating = 0) : AbstractEvent(name)
{
    public int given_rating = rating;
    public string uuid = uuid;
}

public sealed class ThankYouRatingPopupEvent(string name, string uuid, int rating = 0) : RatingPopupEvent(name, uuid, rating);
