namespace Quorzel;

/// <summary>Settings of a list whose cells keep room around what they show.</summary>
public class BaseParamsWithTemplateAndPadding : ListParameters
{
    public Padding cellPadding;

    public Padding CellPadding => cellPadding;
}
