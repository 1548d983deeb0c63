using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Popups;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

namespace Quorzel;

/// <summary>Says something in passing. The game goes on below it: the next press is meant for the table, and ends the remark as well.</summary>
sealed class Remark : BasePopup
{
    public Remark(string id)
        : base(id)
    {
        Style = PopupStyle.InGamePopup;
        BackgroundColor = SKColors.Transparent;
        CloseBackground = false;
    }

    public static void Say(string id, string term, string? header = null) =>
        PopupsScheduler.Show(
            new Remark(id) { Header = header is null ? null : I18n.T(header), Message = I18n.T(term, InGamePopup.LineLength) }
        );

    public override void OnBuild()
    {
        base.OnBuild();
        var root = SceneObject!;
        root.GetOrAdd<TransparencyGroup>().BlocksRays = false;
        // Escape closes it all the same.
        OverlayParts.FindCloseButton(root)?.SetActive(false);
        var panel = UIPopup!.Object;
        panel.Find("Heading")!.SetActive(Header is not null);
        UIPopup.bodySection!.Get<LayoutElement>()!.MinHeight = 0;
        // On the cloth, where it covers no button.
        var table = TableLayout.Current;
        panel.Transform.AnchoredPosition = new(0, table.Cloth.Y / table.Screen.Y * root.Transform.Size.Y);
        // It answers what was pressed beside a question, or in it.
        if (Scenes.FindAll<HintTurn.Pause>().Exists(question => question.Object != root))
            ClearPlace.Find(panel.Transform, offTable: true);
        root.Add(new Passing { Id = ID });
    }

    sealed class Passing : Component
    {
        /// <summary>In seconds.</summary>
        const float Stays = 4;

        float shownFor;

        public required string Id { get; init; }

        protected override void Step()
        {
            shownFor += Time.Delta;
            // A press while it comes in was begun before anybody saw it.
            if (shownFor >= Stays || (Pointer.WentDown && shownFor >= Theme.Motion.PopupIn))
                PopupsScheduler.Dismiss(Id);
        }
    }
}
