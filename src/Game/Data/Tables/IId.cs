namespace Game.Data.Tables;

/// <summary>A balance record, found by its id.</summary>
public interface IId
{
    string ID { get; }
}
