namespace Game.Data.Tables;

/// <summary>A row of a balance table with an id.</summary>
public interface IId
{
    string ID { get; }
}
