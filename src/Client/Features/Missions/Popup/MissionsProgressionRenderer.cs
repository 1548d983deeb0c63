using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Missions;

/// <summary>The road along which missions lead, with a chest at each milestone. One button takes them, the lowest first.</summary>
sealed partial class MissionsProgressionRenderer : Component
{
    readonly List<SceneObject> chests = [];
    string? banner;
    DateTime ends;

    public void RenderProgression(MissionsProgressionDetails details)
    {
        if (details.progression is not { milestones: { Length: > 0 } milestones } road)
            return;
        var (total, progress, isSingle) = (
            road.GetLastMilestoneThreshold(),
            details.progression_user?.progress ?? 0,
            milestones.Length == 1
        );
        progressTitle.SetActive(isSingle);
        Write(
            isSingle ? progressText : titleText,
            isSingle ? "missions.complete_n_missions" : "missions.progress_completion",
            progress,
            total
        );
        if (isSingle)
            titleText.Term = road.name ?? "";
        RenderBar(details, progress, total, isSingle);

        var next = road.GetFirstUnclaimedMilestone(details.progression_user);
        claimButton.Object.SetActive(next is not null);
        timerObject.SetActive(next is null);
        if (next is not null)
            claimButton.Component.OnClick(() => HandleClaim(details, next.id));
        else
            Count(details);
        if (banner != road.banner_url)
            ImageLoader.LoadSpriteToTarget(banner = road.banner_url, background);
    }

    void RenderBar(MissionsProgressionDetails details, int progress, int total, bool isSingle)
    {
        var last = details.progression!.milestones.Length - 1;
        bar.Component.SetFill(progress, total, showText: isSingle);
        bar.Component.SetMilestones(details.progression.GetMilestonesPercentages()[..last]);
        chests.ForEach(chest => chest.Destroy());
        chests.Clear();
        for (var i = 0; i < last; i++)
        {
            var mark = bar.Component.Milestones[i];
            mark.Get<MilestoneNumber>()!
                .Show(details.progression.milestones[i].threshold, details.progression.FinishedMilestone(details.progression_user, i));
            var chest = ProgressMilestoneChest.Build(ChestSize);
            (chest.Transform.AnchorMin, chest.Transform.AnchorMax) = (mark.Transform.AnchorMin, mark.Transform.AnchorMax);
            chest.Transform.AnchoredPosition = new(0, ChestAbove);
            bar.Children.Add(chest);
            chests.Add(chest);
            chest.Get<ProgressMilestoneChest>()!.RenderChest(details, i, Tooltip);
        }
        bigChest.RenderChest(details, last, Tooltip);
    }

    void HandleClaim(MissionsProgressionDetails details, int milestoneId)
    {
        var busy = claimButton.Object.GetOrAdd<BusyDots>();
        busy.IsBusy = true;
        MissionsApi.ClaimMissionsProgression(
            details,
            milestoneId,
            changed =>
            {
                Rest();
                UniduxWrapper.Dispatch(MissionsReducer.ActionType.UpdateMissionsProgression, changed);
            },
            onFailure: Rest
        );

        void Rest()
        {
            if (busy != null)
                busy.IsBusy = false;
        }
    }

    /// <summary>Its days are counted from the answer that told of them.</summary>
    void Count(MissionsProgressionDetails details)
    {
        var now = details.ReceivedAt.AddSeconds(details.progression!.ends_at);
        if (ends == now)
            return;
        ends = now;
        timer.StartTimer((long)TimeAgo.ConvertToUnixTimestamp(ends), null);
    }

    static void Write(LocalizedText text, string term, int progress, int total)
    {
        text.SetParameter("progress", progress.ToString(CultureInfo.InvariantCulture));
        text.SetParameter("count", total.ToString(CultureInfo.InvariantCulture));
        text.Count = total;
        text.Term = term;
    }
}

/// <summary>How many missions lead to a milestone, in a star on the way.</summary>
sealed class MilestoneNumber : Component
{
    const float Size = 76;

    public required Image Rim { get; init; }
    public required Image Face { get; init; }
    public required Label Number { get; init; }

    public static SceneObject Build()
    {
        var (rim, face, number) = (Star(), Star(), Theme.Caption1.Label(Theme.Ivory));
        (number.Wraps, number.IsBold) = (false, true);
        SceneObject[] parts = [new("Rim") { Components = { rim } }, new("Face") { Components = { face } }, new Words("Number", number)];
        var star = new SceneObject("Milestone")
        {
            ActiveSelf = false,
            Transform = { Size = new(Size) },
            Components =
            {
                new LayoutElement { IgnoresLayout = true },
                new MilestoneNumber
                {
                    Rim = rim,
                    Face = face,
                    Number = number,
                },
            },
        };
        foreach (var part in parts)
        {
            part.Transform.Fill(part.Name == "Face" ? 4 : 0);
            star.Children.Add(part);
        }
        return star;
    }

    public void Show(int threshold, bool isReached)
    {
        Number.Text = threshold.ToString(CultureInfo.InvariantCulture);
        (Rim.Color, Face.Color, Number.Color) = isReached ? (Theme.Night, Theme.Brass, Theme.Ink) : (Theme.Brass, Theme.Dusk, Theme.Ivory);
    }

    static Image Star() => new() { Sprite = Resources.Load<Sprite>("Marks/star"), TakesRays = false };
}
