namespace Game.App;

/// <summary>Marks every game service.</summary>
public interface IService;

/// <summary>A service that is called once after installation, before anything is loaded.</summary>
public interface IInitializable
{
    void Initialize();
}

/// <summary>A service that a game reset returns to the state of a new player.</summary>
public interface IResetable
{
    Task Reset();
}
