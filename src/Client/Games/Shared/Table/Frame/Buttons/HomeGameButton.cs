[assembly: Quorzel.TableButton<Quorzel.HomeGameButton>(Quorzel.ButtonGroup.Menu, order: 10)]

namespace Quorzel;

/// <summary>Goes home and keeps the seat: a bar there leads back to the table.</summary>
public sealed class HomeGameButton : TableButton
{
    public override string Icon => "home";

    public override string Term => "sidepanel.home";

    public override void ButtonClicked() => OurSceneManager.GoToHome();
}
