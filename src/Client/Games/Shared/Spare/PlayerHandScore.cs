namespace Quorzel;

/// <summary>The form of the older tables, which keeps its colour between hands.</summary>
sealed class PlayerHandScore : HandScoreBadge
{
    protected override void Show(string value, string? state)
    {
        Object.Find("ScoreText")!.Get<Label>()!.Text = value;
        if (state is not null)
            Object.Get<Image>()!.Color = state switch
            {
                "winning" => DesignConsts.GREEN,
                "losing" => DesignConsts.RED,
                _ => DesignConsts.DARK_GRAY,
            };
    }
}
