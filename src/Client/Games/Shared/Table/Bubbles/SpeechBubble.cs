namespace Quorzel;

/// <summary>Where players are seen to speak, in words or emotes.</summary>
static class SpeechBubble
{
    const float SharpCorner = 4;

    /// <param name="player">A real seat; below 0 for whoever has none.</param>
    public static SceneObject? PlaceOf(int player)
    {
        if (player < 0 || Scenes.FindWithTag(QuickChatHelper.ResolveSeatReference(player)) is not { } seat)
            return null;
        return seat.FindDeepChild("PhraseParent") ?? seat.GetInChildren<AvatarNewUI>().OrNull()?.Object ?? seat;
    }

    /// <summary>Puts the corner that the place's pivot names on the place itself.</summary>
    public static void Stand(SceneObject bubble)
    {
        var pivot = bubble.Parent!.Transform.Pivot;
        (bubble.Transform.Pivot, bubble.Transform.AnchoredPosition) = (pivot, default);
        // Before a game and after it a popup lies on the table.
        if (GameStore.IsWaitingToStart() || GameStore.InState("after_hands"))
            bubble.Get<Canvas>()!.SortingLayer = SortingLayer.SideBar;
        var face = bubble.Get<RoundedImage>()!;
        if (pivot.X != 0.5f)
            face.Radius = pivot.X > 0.5f ? face.Radius with { BottomRight = SharpCorner } : face.Radius with { BottomLeft = SharpCorner };
    }
}
