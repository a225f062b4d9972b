import { getNetworkStateAsync } from 'expo-network';

export const isOnline = async () => (await getNetworkStateAsync()).isConnected !== false;
