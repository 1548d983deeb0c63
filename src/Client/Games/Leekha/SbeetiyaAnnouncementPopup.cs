using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.SbeetiyaAnnouncementPopup>("Prefabs/Popups/Games/Sbeetiya/SbeetiyaAnnouncementPopup")]

namespace Quorzel;

/// <summary>Asks whether the player thinks to take no trick.</summary>
sealed class SbeetiyaAnnouncementPopup : Component, ITemplate
{
    public required QuorzelGenericButton announceButtonNew { get; init; }
    public required QuorzelGenericButton passButtonNew { get; init; }

    public static SceneObject Build()
    {
        var announce = new GenericButton("Announce")
        {
            Surface = Theme.Buttons.Green,
            Type = Theme.ButtonM,
            Term = "sbeetiya.announce",
        };
        var pass = new GenericButton("Pass")
        {
            Surface = Theme.Buttons.Outline,
            Type = Theme.ButtonM,
            Term = "sbeetiya.pass",
        };
        return QuestionPopup.Build(
            "SbeetiyaAnnouncementPopup",
            "sbeetiya.announce.title",
            new SbeetiyaAnnouncementPopup { announceButtonNew = announce.Component, passButtonNew = pass.Component },
            TablePopup.Text("sbeetiya.announce.rule"),
            announce,
            pass
        );
    }

    public void AnnounceNoEat() => Answer("announce");

    public void Pass() => Answer("pass");

    protected override void WhenEnabled()
    {
        announceButtonNew.OnClick(AnnounceNoEat);
        passButtonNew.OnClick(Pass);
    }

    void Answer(string action)
    {
        GameStore.UpdateGameState(new JObject { ["action"] = action });
        Object.SetActive(false);
    }
}
