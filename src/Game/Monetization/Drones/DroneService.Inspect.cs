using static Tarnwick.Inspect.duvo;

namespace Game.Monetization.Drones;

public sealed partial class DroneService : IDUVO
{
    private DroneOfferType _testDrone = DroneOfferType.TapableMoney;

    private CollectionInspectorMeta ActiveMeta => field ??= new("Active Drones", showAddButton: false);

    void IDUVO.Inspect()
    {
        if (!ActiveMeta.IsAnyEntered)
        {
            InspectTests();
            InspectState();
        }

        ActiveMeta.Edit_List(_activeDrones).Nl();
    }

    private void InspectTests()
    {
        if ("Test Drone".DuvoLabel().IsFoldout().Nl())
        {
            Edit_Enum(ref _testDrone);
            if (_testDrone != DroneOfferType.None && PageIcon.Play.Click("Play")) TryForceStartDrone(_testDrone);
            Nl();
        }

        if ("Try get drone".DuvoLabel("Let a drone fly if one is due").Click()) ShouldShowDronOffer();
        if ("Try Show Random".DuvoLabel("Let a random drone fly now").Click().Nl()) TryShowRandom();
        if (_mainWindowShownTimes <= 1) "Main screen has not been closed yet, will supply different pool".DuvoLabel().WriteHint();
    }

    private void InspectState()
    {
        $"PossibleTypes: {string.Join(", ", logic.PossibleTypes)}".DuvoLabel().WriteBig();
        $"Current state: {State}".DuvoLabel().Nl();
        var passed = _stateChangeGate.ValueIsDefined ? _stateChangeGate.GetDeltaWithoutUpdate() : 0;
        if (State == DroneState.Shown)
        {
            $"Dron Handled: {DroneHandled}".DuvoLabel().Write();
            if (!DroneHandled && "Handle".DuvoLabel("As if the player had tapped it").Click()) DroneHandled = true;
            Nl();
            $"Seconds showing left = {resources.Get(Const.Settings.DroneShowTimeSeconds) - passed:0}".DuvoLabel().Nl();
        }
        else
        {
            $"Seconds hidden left = {resources.Get(Const.Settings.DroneHideTimeSeconds) - passed:0}".DuvoLabel().Nl();
        }

        if ("Reset info".DuvoLabel("Forget the drone that flies").Click().Nl()) FlyingDroneInfo = new DroneInfo();
    }
}
