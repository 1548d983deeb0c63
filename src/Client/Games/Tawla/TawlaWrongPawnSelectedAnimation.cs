namespace Quorzel;

/// <summary>Lights up briefly under a pawn that can't move.</summary>
sealed class TawlaWrongPawnSelectedAnimation : Component
{
    const double Flash = 0.12;

    public void DisableWrongPawnSelected() => Object.SetActive(false);

    protected override void WhenEnabled()
    {
        var mark = Object.Get<SpriteRenderer>()!;
        mark.Color = mark.Color.WithAlpha(0);
        mark.FadeTo(1, Flash).Loop(5, thereAndBack: true).OnComplete(DisableWrongPawnSelected);
    }

    protected override void WhenDisabled() => Tweens.Kill(Object.Get<SpriteRenderer>()!);
}
