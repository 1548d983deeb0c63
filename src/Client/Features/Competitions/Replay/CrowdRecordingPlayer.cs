[assembly: Quorzel.Entry<Quorzel.CrowdReplay>]

namespace Quorzel;

/// <summary>The games of competitions in which players mark the moves that they complain about.</summary>
sealed class CrowdReplay : ReplayControls
{
    public override bool IsOffered =>
        UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition is { new_complain_system_enabled: true };

    public override void Open(LoadRecording player, bool isNew) => CrowdRecordingPlayer.Open(player, isNew);
}

/// <summary>
/// Shows a recorded game smaller, with room for what there is to do. Whoever complains about it sees the marked part, and may move it.
/// Everybody else watches the whole game.
/// </summary>
sealed partial class CrowdRecordingPlayer : Component
{
    /// <summary>Outlives the window, which is built anew with its table.</summary>
    sealed class Mode
    {
        public bool IsEditing,
            IsFullScreen;

        /// <summary>Where the marked part begins while it is being moved.</summary>
        public int Pin;
    }

    static readonly PerRun<Mode> kept = new(static () => new());

    public required TableDesign design { get; init; }
    public required LoadRecording player { get; init; }
    public required Places places { get; init; }
    public required RoundedImage rim { get; init; }
    public required CrowdPinSeeker seeker { get; init; }
    public required LocalizedText title { get; init; }
    public required SceneObject previewContent { get; init; }
    public required SceneObject editContent { get; init; }
    public required SceneObject maximizeButton { get; init; }
    public required SceneObject minimizeButton { get; init; }

    static Mode Now => kept.Value;

    /// <summary>The first marked line, and the one after the last. None for whoever only watches.</summary>
    static (int First, int Last)? Marked =>
        UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition?.user_competition_complaint is { } complaint
        && complaint.game_id == UniduxWrapper.State.GetState<GameListState>().goToGame
        && CrowdComplainPopUp.selectedPins is [var first, var last, ..]
            ? (Math.Clamp(first, 0, Lines - 1), Math.Clamp(last, 1, Lines))
            : null;

    static int Lines => GameStore.recordingCommands.Length;

    public static void Open(LoadRecording player, bool isNew)
    {
        if (isNew)
            kept.Value = new();
        var (window, at) = (Build(player), player.Object.SiblingIndex);
        player.Object.Parent!.Children.Add(window);
        // The bar lies on it.
        window.SiblingIndex = at;
    }

    public bool IsFullScreen() => Now.IsFullScreen;

    public void FullScreen() => Resize(isFull: true);

    public void MinimizeScreen() => Resize(isFull: false);

    /// <summary>The marked part again and again, or all that there is.</summary>
    public void OpenPreviewMode()
    {
        Now.IsEditing = false;
        if (Marked is { } part)
            player.ShowPart(part.First, part.Last);
        Render();
    }

    public void OpenEditMode()
    {
        (Now.IsEditing, Now.Pin) = (true, Marked!.Value.First);
        player.ShowAll();
        Render();
    }

    public void SavePin()
    {
        var (first, last) = Marked!.Value;
        CrowdComplainPopUp.selectedPins = [Now.Pin, Now.Pin + last - first];
        OpenPreviewMode();
    }

    /// <summary>Leaves it where it was.</summary>
    public void RestorePin() => OpenPreviewMode();

    public static void Close() => GamesHelper.CloseTable();

    protected override void WhenEnabled()
    {
        seeker.Moved = pin => Now.Pin = pin;
        Resize(Now.IsFullScreen);
        // The time for complaints may end meanwhile.
        UniduxWrapper.Follow(
            this,
            _ => Marked is not null,
            isMarked =>
            {
                if (isMarked && Now.IsEditing)
                    return;
                player.ShowAll();
                OpenPreviewMode();
            }
        );
    }

    void Render()
    {
        var part = Marked;
        previewContent.SetActive(part is not null && !Now.IsEditing && !Now.IsFullScreen);
        editContent.SetActive(Now.IsEditing && !Now.IsFullScreen);
        seeker.Mark(Now.IsEditing && part is { } marked ? (Now.Pin, marked.Last - marked.First) : null);
        title.Term =
            part is null ? "in_competition.replay.title"
            : Now.IsEditing ? "in_competition.replay.move"
            : "in_competition.replay.marked";
    }

    void Resize(bool isFull)
    {
        Now.IsFullScreen = isFull;
        design.ShowAlone(isFull ? null : places.Table);
        (isFull ? places.BarOnTable : places.Bar).ApplyTo(player.Transform);
        // It also keeps presses from the seats below.
        (isFull ? places.Screen : places.Table).ApplyTo(rim.Transform);
        rim.OutlineWidth = isFull ? 0 : RimWidth;
        maximizeButton.SetActive(!isFull);
        minimizeButton.SetActive(isFull);
        title.Object.SetActive(!places.IsWide || !isFull);
        Render();
    }
}
