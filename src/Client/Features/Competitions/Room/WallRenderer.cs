using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

/// <summary>What has happened in the open competition, the newest first.</summary>
sealed class WallRenderer : Component
{
    const double ReturnTime = .5;

    public required ItemList<CompetitionLog, WallRow> List { get; init; }

    public static SceneObject Build()
    {
        var list = new ItemList<CompetitionLog, WallRow>();
        return new ListView("Wall", list)
        {
            Empty = new NothingHere("wall", "in_competition.wall.none"),
            Components = { new WallRenderer { List = list } },
        };
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            state => state.GetState<CompetitionState>().CurrentCompetition,
            competition =>
            {
                var (count, logs) = (List.Data.Count, competition?.competition_logs ?? []);
                List.Data.Update([.. logs.OrderByDescending(entry => entry.created_at)], entry => entry.id);
                if (count > 0 && logs.Count > count)
                    List.SmoothScrollTo(0, ReturnTime);
            }
        );
}

/// <summary>As high as what it tells.</summary>
sealed class WallRow : Component, IRow<CompetitionLog>
{
    const string Complaint = "CompetitionComplaint",
        Objection = "CompetitionObjection",
        Resolved = "comp_log_org_resolved_reason";
    const float TimeRoom = 210;

    public required Label message { get; init; }
    public required Label time { get; init; }
    public required Label description { get; init; }
    public required Button msgBtn { get; init; }

    CompetitionLog? shown;

    public static SceneObject Build()
    {
        var (message, time, description, button) = (
            Theme.Body1.Label(Theme.Ivory),
            Theme.Caption2.Label(Theme.Mist),
            Theme.Body2.Label(Theme.Mist),
            new Button { Tints = ButtonFace.Tints }
        );
        time.Wraps = false;
        var row = new WallRow
        {
            message = message,
            time = time,
            description = description,
            msgBtn = button,
        };
        button.Clicked.Add(row.OpenRecording);
        return new Row("Entry", Theme.Space.BetweenTargets, Alignment.UpperLeft)
        {
            Padding = new(Theme.Space.Inside, Theme.Space.BetweenBlocks),
            Components =
            {
                Theme.Row.Image(Theme.Radius.Button),
                button,
                row,
                new ContentFitter { Height = Fit.Preferred },
            },
            Children =
            {
                new Column("Texts", 8)
                {
                    ExpandsWidth = true,
                    Grows = true,
                    Children = { new Words("Message", message, atStart: true), new Words("Details", description, atStart: true) },
                },
                new Words("Time", time) { Components = { new LayoutElement { Width = TimeRoom } } },
            },
        };
    }

    public void Show(CompetitionLog entry)
    {
        shown = entry;
        var (kind, info) = (entry.content ?? "", entry.info);
        message.Text = I18n.T(
            "log." + kind,
            new Dictionary<string, string>
            {
                ["USER"] = entry.user?.login ?? "",
                ["TARGET"] = entry.target?.login ?? "",
                ["REASON"] = info?.reason ?? "",
                ["TYPE"] = info?.type is null ? "" : I18n.T("in_competition.popups.submit_a_complaint." + info.type, applyRTL: false),
                ["DURATION"] = info?.duration?.ToString(CultureInfo.InvariantCulture) ?? "",
                ["ROUND"] = info?.round?.ToString(CultureInfo.InvariantCulture) ?? "",
            },
            38,
            count: info?.duration
        );
        message.Color = ColorOf(kind);
        var isOrganizer = CompetitionsHelper.isOrganizer();
        var tells = kind is Complaint or Objection
            ? isOrganizer || entry.user?.id == SignedIn.User?.id
            : kind == Resolved || (isOrganizer && kind.Contains("org_resolved_reason", StringComparison.Ordinal));
        description.Object.SetActive(tells && !string.IsNullOrEmpty(info?.description));
        description.Text = RunTimeTextFixer.Fix(info?.description ?? "");
        time.Text = TimeAgo.TimeAgoFrom(entry.created_at);
        msgBtn.Interactable = kind == Complaint && info?.game_id > 0;
    }

    static SKColor ColorOf(string kind) =>
        kind switch
        {
            Complaint or Objection or "comp_log_failed" => Theme.Coral,
            "comp_log_round_started" => Theme.BrassLight,
            "comp_log_won" or Resolved => Theme.Mint,
            _ when kind.Contains("org_action", StringComparison.Ordinal) => Theme.Mint,
            _ => Theme.Ivory,
        };

    /// <summary>The game, at the moment that was complained about.</summary>
    void OpenRecording()
    {
        if (shown?.info is not { game_id: > 0 and var game } info)
            return;
        LoadRecording.globalStep = info.position ?? 0;
        GamesHelper.RedirectToGame(game, recording: true);
    }
}
