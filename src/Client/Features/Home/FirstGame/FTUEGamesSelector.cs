using System.Numerics;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Asks a new player which game to begin with.</summary>
public sealed partial class FTUEGamesSelector : GenericPopupRenderer, IClickHandler
{
    const float ButtonBob = 14,
        TextBob = 8;
    const float BeforeBobbing = 0.5f;

    public required QuorzelGenericButton MoreButton { get; init; }
    public required Transform MoreGamesButtonRect { get; init; }
    public required Transform MoreGamesTextRect { get; init; }
    public required Transform ScrollTransform { get; init; }

    /// <summary>The guide's welcome, on its overlay.</summary>
    public required Transform TutorialBG { get; init; }

    /// <summary>Where the list of all games begins.</summary>
    public required Transform AllGames { get; init; }

    public void OnPointerClick(PointerEvent pointer) => TutorialBG.Object.Parent!.SetActive(false);

    public override void OnPopupDismissed()
    {
        LoadUser.TrySkipTutorial();
        DeepLinking.IsHeld = false;
    }

    protected override void WhenStarted()
    {
        QuorzelHandlers.VarduneLog(new FTUEEvents("ftue_seen"));
        TutorialBG.AnchoredMoveTo(Vector2.Zero, 1).Ease(Ease.OutElastic);
        MoreButton.OnClick(ShowMore);
        Listen(ScrollTransform.Object.GetInParents<ScrollView>()!.Moved, _ => HideMoreAtEnd());
        CallLater(Beckon, BeforeBobbing);
    }

    /// <summary>First the list of all games, then its end.</summary>
    void ShowMore()
    {
        var view = ScrollTransform.Object.GetInParents<ScrollView>()!;
        if (ScrollTransform.AnchoredPosition.Y < -TopOf(AllGames) - 1)
            ScrollTransform.AnchoredPosition = new(0, -TopOf(AllGames));
        else
            view.VerticalPosition = 0;
        HideMoreAtEnd();
    }

    /// <summary>However the player came there.</summary>
    void HideMoreAtEnd()
    {
        if (ScrollTransform.Object.GetInParents<ScrollView>()!.VerticalPosition < 0.001f)
            MoreButton.Object.SetActive(false);
    }

    static float TopOf(Transform part) => part.AnchoredPosition.Y + part.Size.Y * (1 - part.Pivot.Y);

    /// <summary>Not before the layout has put them in their places.</summary>
    void Beckon()
    {
        Bob(MoreGamesButtonRect, ButtonBob);
        Bob(MoreGamesTextRect, TextBob);
    }

    static void Bob(Transform part, float height) =>
        part.AnchoredMoveYTo(part.AnchoredPosition.Y + height, 1).Ease(Ease.InCubic).Loop(thereAndBack: true);
}
